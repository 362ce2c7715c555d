import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { getHitSlop } from '#/ui-kit/theme/getHitSlop';

type Props = { text: string; onPress: () => void; testID?: string };

export const testIds = {
  buttonContainer: 'Pressable:ButtonContainer',
  buttonText: 'Text:ButtonText',
} as const;

const width = 156;
const height = 36;

/** A ticket to press. */
export function ArcadeButton({ text, onPress, testID = testIds.buttonContainer }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      hitSlop={getHitSlop(height)}
      style={styles.button}
      testID={testID}
    >
      <View style={StyleSheet.absoluteFill}>
        <Icon name="ticket" width={width} height={height} />
      </View>
      <Text
        type="subtitle"
        // Small enough that the longest text stays clear of the ticket's notches.
        fontSize="14px"
        color="white"
        textAlign="center"
        allowFontScaling={false}
        testID={testIds.buttonText}
      >
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width, height, alignItems: 'center', justifyContent: 'center' },
});
