import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import type { AnyColorName, TypographyName } from '#/ui-kit/theme/theme';

type Props = {
  text?: string;
  textType: TypographyName;
  textColor?: AnyColorName;
  textColumnStyle: StyleProp<ViewStyle>;
  /** Drawn under the text. */
  children?: ReactNode;
  /** Drawn at the right end. */
  end: ReactNode;
  endColumnStyle: StyleProp<ViewStyle>;
};

/** What a pressable row holds: its texts, which take the free width, and something at the right. */
export function RowColumns({
  text,
  textType,
  textColor,
  textColumnStyle,
  children,
  end,
  endColumnStyle,
}: Props) {
  return (
    <>
      <View style={[styles.texts, textColumnStyle]}>
        {text ? (
          <Text type={textType} color={textColor}>
            {text}
          </Text>
        ) : null}
        {children}
      </View>
      <View style={[styles.end, endColumnStyle]}>{end}</View>
    </>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'center' },
  end: { alignItems: 'center', justifyContent: 'center' },
});
