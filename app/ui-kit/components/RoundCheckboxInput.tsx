import type { ReactNode } from 'react';

import { spaceBarPresses } from './browserKeys';
import { ChoiceMark } from './ChoiceMark';
import { InputContainer } from './InputContainer';
import { Pressable, type PressableProps } from './layout/Pressable';

type Props = Omit<PressableProps, 'children'> & {
  checked?: boolean;
  /** A colour value for the mark. */
  color?: string;
  children?: ReactNode;
};

/** A check box with anything beside it. */
export function RoundCheckboxInput({ checked = false, color, children, ...props }: Props) {
  return (
    <InputContainer flexDirection="row">
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={checked}
        flexDirection="row"
        {...spaceBarPresses}
        {...props}
      >
        <ChoiceMark checked={checked} color={color} />
        {children}
      </Pressable>
    </InputContainer>
  );
}
