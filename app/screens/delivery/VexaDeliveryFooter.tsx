import { Platform, StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  onChangeToPickUp: () => void;
  changeToPickUpButtonText: string;
  /** Despite the name, true shows the link to pick-up here. */
  disableChangeToPickText: boolean;
  isKeyboardVisible: boolean;
};

export const changeToPickUpTestId = 'VexaDeliveryFooter:ChangeToPickUpTouchable';

/** Who delivers, and the way to pick the order up instead. */
export function VexaDeliveryFooter({
  onChangeToPickUp,
  changeToPickUpButtonText,
  disableChangeToPickText,
  isKeyboardVisible,
}: Props) {
  return (
    <View style={styles.footer}>
      <PlatformImage
        source={images.deliveredByUber}
        contentFit="contain"
        alt="Uber"
        style={styles.partner}
      />
      {disableChangeToPickText ? (
        <Pressable
          accessibilityRole="button"
          onPress={onChangeToPickUp}
          style={[
            styles.link,
            Platform.OS === 'android' && isKeyboardVisible && styles.aboveKeyboard,
          ]}
          testID={changeToPickUpTestId}
        >
          <Text type="mediumBold" textAlign="center" underline>
            {changeToPickUpButtonText}
          </Text>
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingTop: spacing.xSmall, paddingBottom: spacing.xSmall },
  partner: { width: 130, height: 30 },
  link: { padding: spacing.small },
  aboveKeyboard: { marginBottom: spacing.large },
});
