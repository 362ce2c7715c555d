import type { BasketItemEntry, BasketMenuItem } from '#/basket/basketTypes';
import type { MenuProduct } from '#/menu/menuTypes';
import { getSoldLevels, toBasketConfig } from '#/menu/product/customisation';
import { matchChoices } from '#/menu/product/matchChoices';
import { MenuItem } from '#/menu/product/MenuItem';

type Line = Pick<BasketItemEntry, 'item' | 'config'>;

/**
 * A line with its product as the active menu has it. A line that can't be had as it was chosen is
 * marked and keeps its price and choices, so that it recovers when the menu has them again.
 */
export function matchLineToMenu({ item, config }: Line, product: MenuProduct | null): Line {
  const { isOffer, isReward, validations, permutedCategoryId, soldAs, parent } = item;
  const current =
    product &&
    new MenuItem(product, isOffer, isReward, validations)
      .sellAs(soldAs)
      .copyWith({ permutedCategoryId, parent });
  if (!current || !isSold(current)) {
    return { item: item.copyWith({ isInvalid: true, lostChoices: undefined }), config };
  }

  const { customisation, lost } = matchChoices(current, config);
  return lost.length > 0
    ? { item: current.copyWith({ isInvalid: true, lostChoices: lost }), config }
    : { item: current, config: { ...config, ...toBasketConfig(current, customisation) } };
}

/** What has no price isn't sold, save as a reward. */
const isSold = (item: BasketMenuItem) =>
  item.isReward ||
  (item.type === 'Meal' ? getSoldLevels(item).size > 0 : item.getBasePrice() !== undefined);
