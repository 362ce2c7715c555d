import { InputContainer } from '#/ui-kit/components/inputs/InputContainer';
import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';

type Props = PressableProps & { checked: boolean };

/** The row of a radio button or check box: a mark with its label. */
export function ChoicePressable({ checked, ...props }: Props) {
  return (
    <InputContainer flexDirection="row">
      <Pressable
        aria-checked={checked}
        flexDirection="row"
        alignItems="center"
        flexShrink={1}
        {...spaceBarPresses}
        {...props}
      />
    </InputContainer>
  );
}
