import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { IconProps } from '#/ui-kit/components/Icon';
import type { Length } from '#/ui-kit/theme/lengths';
import { borderRadius, type AnyColorName } from '#/ui-kit/theme/theme';

/** What the bordered rows (`CtaCard`, `OptionPickerItem`) have in common. */
export type PressableRowInputs = {
  textLeft?: string;
  /** Drawn under the text. */
  children?: ReactNode;
  color?: AnyColorName;
  iconName?: IconProps['name'];
  iconSize?: number;
  disabled?: boolean;
  ml?: Length;
  mr?: Length;
  pt?: Length;
  pb?: Length;
  pr?: Length;
  testID?: string;
  onPress?: () => void;
};

export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    borderRadius: borderRadius.xsD,
  },
  end: { width: 44, paddingRight: 8 },
});
