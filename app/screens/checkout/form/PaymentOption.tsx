import type { ReactNode } from 'react';

import { OptionPickerItem } from '#/ui-kit/components/choices/OptionPickerItem';
import type { IconName } from '#/ui-kit/icons/iconNames';

type Props = {
  text: string;
  iconName?: IconName;
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
  /** Drawn under the text. */
  children?: ReactNode;
};

export function PaymentOption({ text, ...option }: Props) {
  return <OptionPickerItem {...option} textLeft={text} iconSize={45} ml={0} mr={0} />;
}
