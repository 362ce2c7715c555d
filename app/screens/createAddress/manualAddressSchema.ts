import { z } from 'zod';

import { generateTextSchema } from '#/ui-kit/forms/schemas';

/** Schema of an address typed by hand; the address book says how long its name may be. */
export function generateManualAddressSchema(nameMinLength: number, nameMaxLength: number) {
  return z.object({
    addressName: generateTextSchema(nameMinLength, nameMaxLength),
    houseNumber: z.string().optional(),
    buildingName: z.string().optional(),
    streetName: generateTextSchema(),
    town: generateTextSchema(),
    county: generateTextSchema(),
    postcode: generateTextSchema(),
    country: z.object({ label: z.string(), value: z.string() }),
  });
}
