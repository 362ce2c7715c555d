import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import type { AnyColorName, TypographyName } from '#/ui-kit/theme/theme';

type Props = {
  text?: string;
  textType: TypographyName;
  textColor?: AnyColorName;
  textColumnStyle: StyleProp<ViewStyle>;
  /** Shows below the text. */
  children?: ReactNode;
  /** Shows at the right end. */
  end: ReactNode;
  endColumnStyle: StyleProp<ViewStyle>;
};

/** The content of a pressable row: texts that take the free width, and `end` at the right. */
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
