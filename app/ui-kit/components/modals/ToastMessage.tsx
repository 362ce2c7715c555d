import { StyleSheet, View } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { Link } from '#/ui-kit/components/buttons/Link';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { colors, spacing, type AnyColorName, type ColorName } from '#/ui-kit/theme/theme';

type Props = {
  /** "info" or "success"; any other text gives a warning. */
  type?: string;
  text?: string;
  /** "medium" draws less attention from the rest of the screen. */
  textType?: 'large' | 'medium';
  /** The words of the text that are the link. */
  linkText?: string;
  onLinkPress?: () => void;
  /** The icon button at the right end. */
  ctaIcon?: IconName;
  ctaIconColor?: AnyColorName;
  iconSize?: number;
  onCtaIconPress?: () => void;
  testID?: string;
  pressableTestID?: string;
};

export const testIds = {
  toastMessageBanner: 'ToastMessage:banner',
  toastMessagePressable: 'ToastMessage:pressableIcon',
  toastMessageLink: 'ToastMessage:link',
} as const;

type Look = { bgColor: ColorName; iconName: IconName; iconColor: ColorName };

export function getMessageTypeProperties(type: string): Look {
  switch (type) {
    case 'info':
      return { bgColor: 'lightBlue', iconName: 'information', iconColor: 'infoDarkBlue' };
    case 'success':
      return { bgColor: 'lightGreen', iconName: 'checkedRadioButtonOutlined', iconColor: 'green' };
    default:
      return { bgColor: 'slightlyDarkError', iconName: 'newErrorOutline', iconColor: 'error' };
  }
}

const closingIcons: readonly IconName[] = ['modalSmallClose', 'modalClose', 'close'];

/** A message within a screen, with an optional link in its text or an icon button. */
export function ToastMessage({
  type = 'info',
  text = '',
  textType = 'large',
  linkText,
  onLinkPress,
  ctaIcon,
  ctaIconColor = 'error',
  iconSize = 32,
  onCtaIconPress,
  testID = testIds.toastMessageBanner,
  pressableTestID = testIds.toastMessagePressable,
}: Props) {
  const { bgColor, iconName, iconColor } = getMessageTypeProperties(type);
  useAnnouncement(text);
  return (
    <View
      role="status"
      style={[styles.banner, { backgroundColor: colors[bgColor] }]}
      testID={testID}
    >
      <View style={styles.icon}>
        <Icon name={iconName} size={21} colorName={iconColor} />
      </View>
      <View style={styles.text}>
        {onLinkPress && linkText ? (
          <Link
            translation={text}
            linkText={linkText}
            onPress={onLinkPress}
            type={textType}
            textColor={colors.black}
            testID={testIds.toastMessageLink}
          />
        ) : (
          <Text type={textType} color="black" lineHeight="21px">
            {text}
          </Text>
        )}
      </View>
      {ctaIcon ? (
        <Pressable
          accessibilityRole="button"
          // Named "close" if it closes; otherwise the message says where it leads.
          accessibilityLabel={
            closingIcons.includes(ctaIcon) ? localizeString('basket.close') : text
          }
          hitSlop={12}
          onPress={onCtaIconPress}
          style={styles.action}
          testID={pressableTestID}
        >
          <Icon name={ctaIcon} size={iconSize} colorName={ctaIconColor} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', padding: spacing.medium },
  icon: { alignSelf: 'flex-start', marginRight: spacing.small },
  text: { flex: 1, marginRight: 10 },
  action: { alignSelf: 'stretch', justifyContent: 'center', padding: 4 },
});
