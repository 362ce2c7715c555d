import type { DiscountType } from '#/discounts/discountTypes';

export const Inputs = { Id: 'id', LastName: 'lastName' } as const;

export type InputKey = (typeof Inputs)[keyof typeof Inputs];
export type DiscountInputs = { id: string; lastName?: string };

type FormName = 'BlueLight' | 'defence' | 'Staff' | 'Student';

/** The discounts that a member can prove with a card or an id. */
export type CardDiscountType = Exclude<DiscountType, 'BUYXGETY' | 'SHIPPING'>;

const idOnly: DiscountInputs = { id: '' };
const idAndName: DiscountInputs = { id: '', lastName: '' };

/** The empty fields of each discount's form, in their order. */
export const inputConfig: Readonly<Record<CardDiscountType, DiscountInputs>> = {
  STUDENT: idOnly,
  STAFF: idOnly,
  BLUELIGHT: idAndName,
  DEFENCE: idAndName,
  CELEBRITY: idOnly,
};

/** What the texts of a discount's form are named after. */
export function getFormName(type: DiscountType): FormName {
  switch (type) {
    case 'BLUELIGHT':
      return 'BlueLight';
    case 'DEFENCE':
      return 'defence';
    case 'STAFF':
      return 'Staff';
    default:
      return 'Student';
  }
}

/** The least and the greatest length of an id. */
const idLengths: Record<FormName, [number, number]> = {
  Student: [7, 7],
  Staff: [7, Infinity],
  BlueLight: [4, 10],
  defence: [4, 10],
};

/** The first field that is wrong; undefined when the form can be sent. */
export function findInvalidInput(
  form: FormName,
  { id, lastName }: DiscountInputs,
): InputKey | undefined {
  const [least, most] = idLengths[form];
  if (id.length < least || id.length > most) return Inputs.Id;
  return lastName === '' ? Inputs.LastName : undefined;
}
