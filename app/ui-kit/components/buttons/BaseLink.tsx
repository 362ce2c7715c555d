import { onBrowserKeyDown } from '#/ui-kit/components/layout/browserKeys';
import { Text } from '#/ui-kit/components/texts/Text';
import type { TypographyName } from '#/ui-kit/theme/theme';

export type BaseLinkProps = {
  linkText: string;
  onPress: () => void;
  type?: TypographyName;
  /** A colour value. */
  textColor?: string;
  testID?: string;
};

export const BaseLinkPressableTestID = 'BaseLink:Pressable';

/** Underlined words that lead somewhere. */
export function BaseLink({
  linkText,
  onPress,
  type,
  textColor,
  testID = BaseLinkPressableTestID,
}: BaseLinkProps) {
  return (
    <Text
      type={type}
      underline
      accessibilityRole="link"
      suppressHighlighting
      onPress={onPress}
      {...enterPresses}
      style={textColor ? { color: textColor, textDecorationColor: textColor } : undefined}
      testID={testID}
    >
      {linkText}
    </Text>
  );
}

/** Browsers press only links of their own by key. */
const enterPresses = onBrowserKeyDown(({ key, repeat, currentTarget }) => {
  if (key === 'Enter' && !repeat) currentTarget.click?.();
});
