import { z } from 'zod';

import { localizeString } from '#/core/texts/localizeString';

export const Fields = { tableNumber: 'tableNumber' } as const;

/** Schema of the table that an order is brought to, handed back without leading zeros. */
export function generateTableNumberSchema({ min, max }: { min: number; max: number }) {
  const missing = localizeString('liveOrder.tableNumberInputMissing');
  return z.object({
    [Fields.tableNumber]: z
      .string(missing)
      .trim()
      .min(1, missing)
      .refine(
        (text) => /^\d+$/.test(text) && Number(text) >= min && Number(text) <= max,
        localizeString('liveOrder.tableNumberInputInvalid'),
      )
      .transform((text) => String(Number(text))),
  });
}
