/** A module of a built script: `needs` are the numbers of those that it can't run without. */
type Module = { id: number; text: string; needs: number[] };

/** The end of a module: its number, and the modules that it names, by their place or by number. */
const ending = /,(\d+),(\[[^[\]]*\]|\{"0":.*\})\);\s*$/s;

function readModule(text: string): Module {
  const found = ending.exec(text);
  if (!found) throw new Error(`A module of an unknown shape: …${text.slice(-80)}`);
  // Those under "paths" are fetched when they are asked for.
  const { paths = {}, ...named }: { paths?: object } = JSON.parse(found[2]);
  const needs = Object.values(named).filter((id): id is number => !(String(id) in paths));
  return { id: Number(found[1]), text, needs };
}

/** The modules of a script, each from its own line on. */
export const cutModules = (script: string) => script.split(/^(?=__d\()/m);

const readModules = (script: string) =>
  cutModules(script)
    .filter((text) => text.startsWith('__d('))
    .map(readModule);

/** Cuts the code that screens share: what the first ones run with, and all else. */
export function splitSharedCode(shared: string, firstScreens: string[]): [string, string] {
  const modules = readModules(shared);
  const byId = new Map(modules.map((module) => [module.id, module]));
  const first = new Set<Module>();
  const wanted = firstScreens.flatMap(readModules).flatMap(({ needs }) => needs);
  for (let id = wanted.pop(); id !== undefined; id = wanted.pop()) {
    const module = byId.get(id);
    if (!module || first.has(module)) continue;
    first.add(module);
    wanted.push(...module.needs);
  }
  const join = (isWanted: (module: Module) => boolean) =>
    modules
      .filter(isWanted)
      .map(({ text }) => text)
      .join('');
  return [join((module) => first.has(module)), join((module) => !first.has(module))];
}
