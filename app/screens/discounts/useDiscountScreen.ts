import { useState } from 'react';

import { localizeString } from '#/core/texts/localizeString';
import {
  findInvalidInput,
  getFormName,
  inputConfig,
  Inputs,
  type CardDiscountType,
  type DiscountInputs,
  type InputKey,
} from '#/screens/discounts/discountForms';

/** The form of one discount: its texts, what was typed, and what is wrong with it. */
export function useDiscountScreen(discountType: CardDiscountType) {
  const [typed, setInputs] = useState<DiscountInputs>(inputConfig[discountType]);
  // Phones put a blank behind what they suggest, and copied numbers may bring one.
  const inputs = { id: typed.id.trim(), lastName: typed.lastName?.trim() };
  const [isFormSubmitted, setIsFormSubmitted] = useState(false);

  const form = getFormName(discountType);
  const legacyDiscountTypeWithCapital = form[0].toUpperCase() + form.slice(1);
  const text = (role: string, ending = '') => localizeString(`discount.${role}${form}${ending}`);
  const content = {
    title: localizeString(`discount.header${legacyDiscountTypeWithCapital}`),
    description: text('description'),
    idPlaceholder: text('inputPlaceholder').trim(),
    lastNamePlaceholder: localizeString('discount.inputPlaceholderBlueLightLastName'),
    required: localizeString('discount.requiredMessageBlueLight'),
    idInvalid: text('idInvalid', 'Message'),
    lastNameInvalid: localizeString('discount.lastNameInvalidBlueLightMessage'),
    active: text('active', 'Message'),
    successHeader: text('successHeader'),
    successMessage: text('successMessage'),
    errorHeader: text('errorHeader'),
    errorMessage: text('errorMessage'),
  };

  const invalidInput = findInvalidInput(form, inputs);
  const message = invalidInput === Inputs.Id ? content.idInvalid : content.lastNameInvalid;
  return {
    content,
    typed,
    inputs,
    setInputs,
    inputConfig,
    legacyDiscountTypeWithCapital,
    validity: { isValid: !invalidInput, invalidInput },
    /** Appears after a press on "Submit", and goes when the customer types. */
    invalidMessage: isFormSubmitted && invalidInput ? message : undefined,
    onInputChange(key: InputKey, value: string) {
      setIsFormSubmitted(false);
      setInputs((last) => ({ ...last, [key]: value }));
    },
    onSubmit: () => setIsFormSubmitted(true),
    setIsFormSubmitted,
  };
}
