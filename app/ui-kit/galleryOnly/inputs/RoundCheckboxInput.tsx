import type { ReactNode } from 'react';

import { ChoiceMark } from '#/ui-kit/components/choices/ChoiceMark';
import type { PressableProps } from '#/ui-kit/components/layout/Pressable';
import { ChoicePressable } from '#/ui-kit/galleryOnly/inputs/ChoicePressable';

type Props = Omit<PressableProps, 'children'> & {
  checked?: boolean;
  /** The mark's colour, as a value. */
  color?: string;
  children?: ReactNode;
};

/** A round check box, with its children beside it. */
export function RoundCheckboxInput({ checked = false, color, children, ...props }: Props) {
  return (
    <ChoicePressable accessibilityRole="checkbox" {...props} checked={checked}>
      <ChoiceMark checked={checked} color={color} />
      {children}
    </ChoicePressable>
  );
}
