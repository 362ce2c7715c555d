import { getProductImagePath } from '#/core/assets/images';
import { localizeString } from '#/core/texts/localizeString';
import type { CrossSellProduct } from '#/screens/basket/crossSell/updateUpsellsPrice';
import { UpsellItem } from '#/ui-kit/menu/UpsellItem';

type Props = {
  item: CrossSellProduct & { price: string };
  onAddPressed: (posItemId: string) => void;
};

const PICTURE_HEIGHT = 112;

/** An added product leaves the row, so none ever shows a count. */
const noCounts = {};

/** One product of the cross-sell. */
export function CrossSellItem({ item, onAddPressed }: Props) {
  const { posItemId, imagePath } = item;
  const add = () => onAddPressed(posItemId);
  return (
    <UpsellItem
      item={{ ...item, imagePath: imagePath && getProductImagePath(imagePath, PICTURE_HEIGHT) }}
      state={noCounts}
      onAddPressed={add}
      onPlusPressed={add}
      onRemovePressed={() => {}}
      addLabel={localizeString('ProductScreen.add')}
      showSmallAddButton
    />
  );
}
