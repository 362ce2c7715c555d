import { MODE_TYPE } from '#/orderState/orderTypes';
import { buildMenu } from './buildMenu';

const pictures = new Map(
  buildMenu(MODE_TYPE.COLLECT).items.map(({ posItemId, imagePath }) => [posItemId, imagePath]),
);

/** The picture that an order shows for a product; empty for a charge or an ingredient. */
export const pictureOf = (posItemId: string | number) => pictures.get(String(posItemId)) ?? '';
