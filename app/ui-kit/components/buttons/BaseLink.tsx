import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { enterPresses, onBrowserTouch } from '#/ui-kit/components/layout/browserKeys';
import { isStrayTap } from '#/ui-kit/components/layout/isStrayTap';
import { Text } from '#/ui-kit/components/texts/Text';
import type { TypographyName } from '#/ui-kit/theme/theme';

export type BaseLinkProps = {
  linkText: string;
  /** For screen readers, if the link's text alone isn't clear. */
  accessibilityLabel?: string;
  onPress: () => void;
  type?: TypographyName;
  /** A colour value. */
  textColor?: string;
  testID?: string;
};

export const BaseLinkPressableTestID = 'BaseLink:Pressable';

/** An underlined text that works as a link. */
export function BaseLink({
  linkText,
  accessibilityLabel,
  onPress,
  type,
  textColor,
  testID = BaseLinkPressableTestID,
}: BaseLinkProps) {
  const [isHeld, setIsHeld] = useState(false);
  return (
    <Text
      type={type}
      underline
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      suppressHighlighting
      onPress={(event) => void (isStrayTap(event) || onPress())}
      onPressIn={() => setIsHeld(true)}
      onPressOut={() => setIsHeld(false)}
      {...onBrowserTouch(setIsHeld)}
      {...enterPresses}
      style={[
        textColor ? { color: textColor, textDecorationColor: textColor } : undefined,
        isHeld && styles.held,
      ]}
      testID={testID}
    >
      {linkText}
    </Text>
  );
}

const styles = StyleSheet.create({ held: { opacity: 0.7 } });
