import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { getProductImagePath } from '#/core/assets/images';
import type { Samples } from '#/stories/samples';
import { Text } from '#/ui-kit/components/texts/Text';
import {
  MenuItemImageContainer,
  MenuItemListContainer,
  MenuItemTextContainer,
} from '#/ui-kit/menu/menuContainers';
import { MenuListItem } from '#/ui-kit/menu/MenuListItem';
import { rowPictureSize } from '#/ui-kit/menu/RowPicture';

const pictures = [
  ...['burger', 'burger-double', 'burger-bacon', 'wrap', 'wrap-bean', 'fries', 'onion-rings'],
  ...['cola', 'lemonade', 'shake-banana', 'sundae', 'doughnut', 'waffle', 'cookie', 'pie'],
].map((name) => getProductImagePath(`items/${name}.svg`, 150));

const rows = Array.from({ length: 400 }, (_, index) => ({
  name: `Meal ${index + 1}`,
  description: 'Burger, fries and a drink',
  price: '£7.99',
  productImage: pictures[index % pictures.length],
}));

type RowProps = (typeof rows)[number];

/** A `MenuListItem` without its picture, to tell what pictures cost. */
function RowWithEmptyBox({ name, description, price }: RowProps) {
  return (
    <MenuItemListContainer>
      <MenuItemImageContainer>
        <View style={styles.emptyBox} />
      </MenuItemImageContainer>
      <MenuItemTextContainer>
        <Text type="subtitle">{name}</Text>
        <Text type="small" numberOfLines={2}>
          {description}
        </Text>
        <Text type="subtitle">{price}</Text>
      </MenuItemTextContainer>
    </MenuItemListContainer>
  );
}

function LongList({ renderRow }: { renderRow: (row: RowProps) => ReactElement }) {
  return (
    <FlatList
      data={rows}
      keyExtractor={({ name }) => name}
      renderItem={({ item }) => renderRow(item)}
      // Small batches keep a slow phone's scrolling free of long stops.
      maxToRenderPerBatch={2}
      style={styles.list}
      testID="longList"
    />
  );
}

export const samples: Samples = {
  title: 'Long list',
  pieces: {
    '400 MenuListItems': () => <LongList renderRow={(row) => <MenuListItem {...row} />} />,
    '400 empty boxes': () => <LongList renderRow={(row) => <RowWithEmptyBox {...row} />} />,
  },
};

const styles = StyleSheet.create({
  list: { height: 600 },
  emptyBox: { width: rowPictureSize, height: rowPictureSize },
});
