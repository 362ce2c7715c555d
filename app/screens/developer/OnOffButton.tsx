import { StyleSheet } from 'react-native';

import { platformName } from '#/core/platform/app/platformName';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

type Props = Omit<PressableProps, 'children' | 'style'> & { isEnabled: boolean };

/** In a browser a toggle button is one that stays pressed. */
const toggleRole = (isOn: boolean) =>
  platformName === 'web'
    ? ({ role: 'button', 'aria-pressed': isOn } as const)
    : ({ accessibilityRole: 'togglebutton', 'aria-checked': isOn } as const);

/** A pill that tells whether something is on, and switches it. */
export function OnOffButton({ isEnabled, ...pressable }: Props) {
  return (
    <Pressable
      hitSlop={8}
      {...toggleRole(isEnabled)}
      {...pressable}
      style={[styles.pill, isEnabled ? styles.on : styles.off]}
    >
      <Text>{isEnabled ? 'On' : 'Off'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: { minWidth: 56, alignItems: 'center', padding: 4, borderRadius: 16 },
  on: { backgroundColor: colors.lightSuccess },
  off: { backgroundColor: colors.lightWarning },
});
