import { getProductImagePath } from '#/core/assets/images';
import { isPromotionRow } from '#/ordering/menuSections';
import type { MenuRow } from '#/ordering/menuSections';
import { MenuListItem } from '#/ui-kit/menu/MenuListItem';

const PICTURE_WIDTH = 150;

type Props = { row: MenuRow; isLastChild: boolean; onPress: () => void };

function getPicture(row: MenuRow) {
  if (isPromotionRow(row)) return row.image;
  return row.productImage && getProductImagePath(row.productImage, PICTURE_WIDTH);
}

/** A row of the menu drawn as a product, even an offer that was searched for. */
export function MenuProductRow({ row, isLastChild, onPress }: Props) {
  return (
    <MenuListItem
      name={row.name}
      description={row.description}
      price={isPromotionRow(row) ? undefined : row.price}
      productImage={getPicture(row)}
      isLastChild={isLastChild}
      onPress={onPress}
    />
  );
}
