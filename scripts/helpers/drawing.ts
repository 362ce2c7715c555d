import { icons } from '@iconify-json/fluent-emoji';

/** A coloured drawing of food or a thing, 32 units wide and high. */
export function drawing(name: string): string {
  const icon = icons.icons[name];
  if (!icon) throw new Error(`There is no drawing called ${name}`);
  // Not every phone draws blurred highlights, and their filters weigh a lot: they stay sharp.
  return (
    icon.body
      .replace(/<filter .*?<\/filter>/g, '')
      .replace(/ filter="[^"]*"/g, '')
      // Hundredths are finer than any screen. Cut, not rounded: "1.002.445" is two numbers.
      .replace(/(\.\d\d)\d+/g, '$1')
  );
}
