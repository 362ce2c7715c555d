type Props = { isOn: boolean };

/** Does nothing on phones, which themselves keep the keyboard out of covered screens. */
export function KeyboardShield(_: Props) {
  return null;
}
