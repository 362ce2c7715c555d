import type { SampleMenu } from '../data/menus';
import { refuse, type Route } from '../service';
import type { World } from '../world';

export const menuRoutes: Route[] = [
  {
    method: 'GET',
    path: '/menus/:file',
    handle: ({ world, params }) => {
      const [, refid = '', modeType = ''] = /^(.+)-(\w+)\.json$/.exec(params.file) ?? [];
      const menu = findMenu(world, refid, modeType);
      if (!menu) return refuse(404, '404.menuNotFound');
      return {
        headers: {
          'Last-Modified': menu.lastModified.toUTCString(),
          'Cache-Control': 'no-cache',
        },
        body: menu.file,
      };
    },
  },
];

export function menuFileName(refid: string, modeType: string): string {
  return `${refid}-${modeType}.json`;
}

export function findMenu(world: World, refid: string, modeType: string): SampleMenu | undefined {
  const menus = Object.entries(world.menus[refid] ?? {});
  return menus.find(([mode]) => mode === modeType)?.[1];
}
