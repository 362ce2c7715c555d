import { MenuLoads } from '#/menu/loading/MenuLoads';

/** The loads under way of the one menu in the global store. */
export const activeMenuLoads = new MenuLoads();
