import { StyleSheet } from 'react-native';

import { getProductImagePath } from '#/core/assets/images';
import { PictureRow, pictureSize } from '#/screens/menu/categorised/rows/PictureRow';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  categoryName: string;
  /** A name of the picture host. */
  categoryImage?: string;
  onPress: () => void;
};

export const testIds = {
  pressable: 'MenuCategory:Pressable',
  text: 'MenuCategory:Text',
  image: 'MenuCategory:Image',
} as const;

/** A category of the menu, which leads to its products. */
export function MenuCategory({ categoryName, categoryImage, onPress }: Props) {
  return (
    <PictureRow
      picture={categoryImage && getProductImagePath(categoryImage, pictureSize)}
      onPress={onPress}
      testIds={testIds}
    >
      <Text type="title" style={styles.name} testID={testIds.text}>
        {categoryName}
      </Text>
      <Icon name="chevronRight" size={16} />
    </PictureRow>
  );
}

const styles = StyleSheet.create({
  name: { flex: 1 },
});
