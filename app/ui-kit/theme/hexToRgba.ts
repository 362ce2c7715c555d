/** A hexadecimal colour ("#fff", "#202124") as an rgba text; any digits after the sixth are dropped. */
export function hexToRgba(hex: string, alpha = 1): string {
  const digits = hex.replace(/^#/, '');
  const pairs = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const channel = (index: number) => parseInt(pairs.slice(index * 2, index * 2 + 2), 16);
  return `rgba(${channel(0)}, ${channel(1)}, ${channel(2)}, ${alpha})`;
}
