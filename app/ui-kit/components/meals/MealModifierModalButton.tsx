import {
  AnimatedButton,
  type AnimatedButtonProps,
} from '#/ui-kit/components/buttons/AnimatedButton';
import { borderRadius } from '#/ui-kit/theme/theme';

/** The button of the dialogs for a meal's components; a tick shows when a choice is complete. */
export function MealModifierModalButton(props: AnimatedButtonProps) {
  return (
    <AnimatedButton
      icon={props.smallerTick ? 'smallerTick' : 'check'}
      {...props}
      borderRadius={borderRadius.xlA}
    />
  );
}
