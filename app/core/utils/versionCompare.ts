/** Whether the installed version is lower; a segment that isn't a number counts as lower. */
export function versionCompare(installed: string, required: string, skip = false): boolean {
  if (skip) return false;
  const have = installed.split('.');
  const need = required.split('.');
  for (let segment = 0; segment < Math.max(have.length, need.length); segment += 1) {
    const [ours, theirs] = [Number(have[segment] ?? 0), Number(need[segment] ?? 0)];
    if (ours !== theirs) return !(ours > theirs);
  }
  return false;
}
