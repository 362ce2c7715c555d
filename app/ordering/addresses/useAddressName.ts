import { useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { generateTextSchema } from '#/ui-kit/forms/schemas';

/** The name that a customer types for an address of their address book. */
export function useAddressName() {
  const { addressNameMinLength, addressNameMaxLength } = useConfig();
  const [text, setText] = useState('');
  const { data, error } = generateTextSchema(addressNameMinLength, addressNameMaxLength).safeParse(
    text,
  );
  return {
    text,
    setText,
    /** Without blanks around it; undefined while the text is no valid name. */
    name: data,
    /** What is wrong with the name, once something is typed. */
    errorText: text ? error?.issues[0].message : undefined,
  };
}
