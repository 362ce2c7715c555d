import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '#/ui-kit/components/Icon';
import { rowStyles, type PressableRowInputs } from '#/ui-kit/components/pressableRows';
import { RowColumns } from '#/ui-kit/components/RowColumns';
import { styleOf } from '#/ui-kit/theme/styleProps';
import { colors, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = PressableRowInputs & { backgroundColor?: AnyColorName };

/** A bordered row that leads somewhere: a bold text, and a glyph at the right. */
export function CtaCard({
  textLeft,
  children,
  color,
  iconName,
  iconSize = 35,
  backgroundColor = 'white',
  disabled = false,
  ml = 0,
  mr = 0,
  pt = 2,
  pb = 2,
  pr = 2,
  testID,
  onPress,
}: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={[
        rowStyles.row,
        styles.border,
        styleOf({ mt: 2, mb: 2, ml, mr, pt, pb, pr, backgroundColor }),
      ]}
    >
      <RowColumns
        text={textLeft}
        textType="largeBold"
        textColor={disabled ? 'gray' : color}
        textColumnStyle={styles.texts}
        end={
          iconName ? (
            <Icon name={iconName} size={iconSize} colorName={disabled ? 'gray' : 'primary'} />
          ) : null
        }
        endColumnStyle={rowStyles.end}
      >
        {children}
      </RowColumns>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  border: { borderWidth: 1, borderColor: colors.disabled },
  texts: { paddingTop: 16, paddingRight: 8, paddingBottom: 16, paddingLeft: 16 },
});
