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
    /** Without blanks around it; undefined while it won't do. */
    name: data,
    /** What is wrong with it, once there is a letter. */
    errorText: text ? error?.issues[0].message : undefined,
  };
}
