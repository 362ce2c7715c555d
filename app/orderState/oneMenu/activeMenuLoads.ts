import { LatestLoad } from '#/menu/loading/LatestLoad';

/** The loads under way of the one menu in the global store. */
export const activeMenuLoads = new LatestLoad();
