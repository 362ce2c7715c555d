/** A mobile number as services abroad dial it; one that has a country's code keeps it. */
export function formatUKMobilePhone(text: string): string {
  const digits = text.replaceAll(/\s/g, '');
  return digits.startsWith('+') ? digits : `+44${digits.replace(/^0/, '')}`;
}
