/** The place of the last order, to be made once more. */
export function ReOrderSection() {
  return null;
}
