import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Section } from '#/ui-kit/components/layout/Section';
import { Text, type TextProps } from '#/ui-kit/components/texts/Text';
import { spacing, type AnyColorName, type FontWeight } from '#/ui-kit/theme/theme';

type SectionComponentProps = {
  header?: string;
  textType?: TextProps['type'];
  /** For the header and the link. */
  fontWeight?: FontWeight;
  /** The text of the link beside the header. */
  more?: string;
  onPressMore?: () => void;
  moreColor?: AnyColorName;
  hideMoreIcon?: boolean;
  noPadding?: boolean;
  children?: ReactNode;
};

/** A section of a screen with a title and a link to more. */
export function SectionComponent({
  header,
  textType = 'title',
  fontWeight = 700,
  more,
  onPressMore,
  moreColor = 'primary',
  hideMoreIcon = false,
  noPadding = false,
  children,
}: SectionComponentProps) {
  return (
    <Section noPadding={noPadding}>
      <View style={styles.header}>
        <Text type={textType} fontWeight={fontWeight} style={styles.title}>
          {header}
        </Text>
        {more ? (
          <Pressable accessibilityRole="button" onPress={onPressMore} style={styles.more}>
            <Text type="medium" color={moreColor} fontWeight={fontWeight} underline={hideMoreIcon}>
              {more}
            </Text>
            {hideMoreIcon ? null : <Icon name="moreArrow" size={34} colorName={moreColor} />}
          </Pressable>
        ) : null}
      </View>
      {children}
    </Section>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: spacing.xSmall },
  title: { flex: 1 },
  more: { flexDirection: 'row', alignItems: 'center' },
});
