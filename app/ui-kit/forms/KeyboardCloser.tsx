import { Keyboard, type ViewProps } from 'react-native';

import { Pressable } from '#/ui-kit/components/layout/Pressable';

/** The ground of fields: a press beside them closes the keyboard. */
export function KeyboardCloser(props: ViewProps) {
  return <Pressable accessible={false} onPress={() => Keyboard.dismiss()} {...props} />;
}
