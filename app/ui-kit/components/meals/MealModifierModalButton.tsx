import {
  AnimatedButton,
  type AnimatedButtonProps,
} from '#/ui-kit/components/buttons/AnimatedButton';
import { borderRadius } from '#/ui-kit/theme/theme';

/** The button of the dialogs in which a meal is put together; a tick says that it is done. */
export function MealModifierModalButton(props: AnimatedButtonProps) {
  return (
    <AnimatedButton
      icon={props.smallerTick ? 'smallerTick' : 'check'}
      {...props}
      borderRadius={borderRadius.xlA}
    />
  );
}
