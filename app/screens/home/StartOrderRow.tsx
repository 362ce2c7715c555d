import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing, type ButtonType, type ColorName } from '#/ui-kit/theme/theme';

type Props = {
  textColor: ColorName;
  buttonType: ButtonType;
  onPress: () => void;
  testID?: string;
  textTestID?: string;
  buttonTestID?: string;
};

/** "Our place or yours?", and the button that starts the order. */
export function StartOrderRow({
  textColor,
  buttonType,
  onPress,
  testID,
  textTestID,
  buttonTestID,
}: Props) {
  return (
    <View style={styles.row} testID={testID}>
      <Text type="titleSmall" color={textColor} style={styles.text} testID={textTestID}>
        {localizeString('newHomeScreen.ourPlaceorYours')}
      </Text>
      <Button
        type={buttonType}
        size="small"
        text={localizeString('newHomeScreen.ctaButtonText')}
        onPress={onPress}
        containerStyle={styles.button}
        testID={buttonTestID}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xSmall,
    paddingHorizontal: spacing.medium,
  },
  text: { flexShrink: 1 },
  button: { paddingHorizontal: spacing.small },
});
