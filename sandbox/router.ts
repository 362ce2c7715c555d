import type { Route } from './service';

type Match = { route: Route; params: Record<string, string> };

/** The route that answers a request, with the values of its named segments. */
export function findRoute(routes: Route[], method: string, path: string): Match | undefined {
  const wanted = method === 'HEAD' ? 'GET' : method;
  const matches = routes.flatMap((route): Match[] => {
    const params = route.method === wanted ? matchPath(route.path, path) : undefined;
    return params ? [{ route, params }] : [];
  });
  return matches.sort((a, b) => openSegments(a) - openSegments(b))[0];
}

function openSegments({ params }: Match): number {
  return Object.keys(params).length;
}

function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  const names = pattern.split('/');
  const values = path.split('/');
  const params: Record<string, string> = {};
  for (const [index, name] of names.entries()) {
    if (name === '*')
      return { ...params, '*': values.slice(index).map(decodeURIComponent).join('/') };
    const value = values[index];
    if (value === undefined) return undefined;
    if (name.startsWith(':') && value !== '') params[name.slice(1)] = decodeURIComponent(value);
    else if (name !== value) return undefined;
  }
  return names.length === values.length ? params : undefined;
}
