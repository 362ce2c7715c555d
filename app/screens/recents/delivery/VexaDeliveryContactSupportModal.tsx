/** What to tell the delivery partner, and how to reach them. */
export function VexaDeliveryContactSupportModal() {
  return null;
}
