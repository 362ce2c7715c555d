import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { images } from '#/core/assets/images';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { ProductImage } from '#/ui-kit/menu/ProductImage';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const pictureSize = 88;

type Props = {
  /** The whole address; without one, a placeholder shows. */
  picture?: string;
  onPress: () => void;
  testIds: { pressable: string; image: string };
  children: ReactNode;
};

/** A row to press that begins with a picture. */
export function PictureRow({ picture, onPress, testIds, children }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={styles.row}
      testID={testIds.pressable}
    >
      <ProductImage
        path={picture || images.productPlaceholder}
        width={pictureSize}
        height={pictureSize}
        testID={testIds.image}
      />
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.gray,
  },
});
