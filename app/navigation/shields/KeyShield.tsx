type Props = { isOn: boolean };

/** Phones keep keys out of covered screens themselves; only a browser needs to be told. */
export function KeyShield(_: Props) {
  return null;
}
