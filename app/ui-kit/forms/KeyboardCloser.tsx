import { Keyboard, type ViewProps } from 'react-native';

import { Pressable } from '#/ui-kit/components/layout/Pressable';

/** The ground of fields: a press beside them closes the keyboard. */
export function KeyboardCloser(props: ViewProps) {
  // On Android, the Tab key would also stop at it.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => Keyboard.dismiss()} {...props} />
  );
}
