import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { Picture } from '#/core/platform/views/pictures';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** Stands above the picture. */
  modeHeader?: ReactNode;
  modeTypeText: string;
  modeTypeImage: Picture;
  additionalMessagingText?: string;
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
};

export const testIds = {
  modeTypeText: 'StartAnOrderModal:modeTypeTextId',
  additionalMessagingText: 'StartAnOrderModal:additionalMessagingText',
} as const;

/** A way to order, as a card that shares the width of its row. */
export function OrderNowButton({
  modeHeader,
  modeTypeText,
  modeTypeImage,
  additionalMessagingText,
  onPress,
  disabled,
  testID,
}: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      disabled={disabled}
      style={styles.card}
      pressStyle={styles.pressed}
      testID={testID}
    >
      {modeHeader}
      <PlatformImage
        alt=""
        source={modeTypeImage}
        contentFit="contain"
        style={[styles.picture, !modeHeader && styles.first]}
      />
      <Text
        type="subtitleLarge"
        color={disabled ? 'inactiveGray' : 'black'}
        textAlign="center"
        allowFontScaling={false}
        style={styles.name}
        testID={testIds.modeTypeText}
      >
        {modeTypeText}
      </Text>
      {additionalMessagingText ? (
        <Text
          type="medium"
          color="inactiveGray"
          textAlign="center"
          allowFontScaling={false}
          testID={testIds.additionalMessagingText}
        >
          {additionalMessagingText}
        </Text>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    minHeight: 220,
    paddingVertical: spacing.xSmall,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: borderRadius.xsD,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.lightGray },
  picture: { width: 138, maxWidth: '100%', height: 98 },
  first: { marginTop: 4 },
  name: { width: '75%' },
});
