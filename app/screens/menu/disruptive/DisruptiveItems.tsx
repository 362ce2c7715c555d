import { getProductImagePath } from '#/core/assets/images';
import { localizeString } from '#/core/texts/localizeString';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import type { MenuDisplayItem } from '#/menu/V10Menu';
import { DisruptiveItem } from '#/screens/menu/disruptive/DisruptiveItem';
import { DisruptiveItemSlider } from '#/screens/menu/disruptive/DisruptiveItemSlider';

type Props = {
  rows: MenuDisplayItem[];
  isLastChild?: boolean;
  onItemPress: (row: MenuDisplayItem) => void;
};

/**
 * Disruptive items: one as a row, several side by side. Of the whole menu, only they are drawn anew
 * as time goes by.
 */
export function DisruptiveItems({ rows, isLastChild, onItemPress }: Props) {
  const { getAvailableTimeString, getDVItemStatusForOrdering } = useDisruptiveItems();

  const items = rows.map((row) => {
    const { key, productId, name, description, price, productImage } = row;
    return {
      key,
      name,
      description,
      price,
      productImage: productImage && getProductImagePath(productImage),
      availableTime: getAvailableTimeString(productId ?? ''),
      disabled: !getDVItemStatusForOrdering(productId ?? '').isItemAvailable,
      highlightLabel: localizeString('orderMenuScreen.disruptiveItemHighlight'),
      onPress: () => onItemPress(row),
    };
  });
  if (items.length > 1) return <DisruptiveItemSlider items={items} />;
  return items.map(({ key, ...item }) => (
    <DisruptiveItem key={key} {...item} isLastChild={isLastChild} />
  ));
}
