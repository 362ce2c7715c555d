import type { BasketItemEntry } from '#/basket/basketTypes';
import { getLineTotal } from '#/basket/lines/basketLines';
import { useBasket } from '#/basket/useBasket';
import { useConfig } from '#/core/config/ConfigProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { useMenuItem } from '#/menu/product/useMenuItem';

export type DonationOption = {
  id: number;
  /** Units of the donation product; 0 gives nothing. */
  quantity: number;
  amount: number;
  displayText: string;
};

/** The donation to the charity: a product of the menu that the customer chooses an amount of. */
export function useVEXAFoundation() {
  const { isVexaFoundationEnabled, foundationAmountMultiples, foundationPosItemId } = useConfig();
  const displayPrice = useDisplayPrice();
  const { items, addToBasket, editBasketItem, remove } = useBasket();
  const { product, price, convertToBasketItem } = useMenuItem({ posItemId: foundationPosItemId });

  const isItemVEXAFoundation = ({ item }: Pick<BasketItemEntry, 'item'>) =>
    item.posItemId === foundationPosItemId;

  const getDisplayText = (amount: number) =>
    amount === 0 ? localizeString('basket.foundationNone') : displayPrice(amount);

  const donation = items.find(isItemVEXAFoundation);
  const isEnabled =
    isVexaFoundationEnabled && product !== null && foundationAmountMultiples.length > 0;

  const options = foundationAmountMultiples.map((quantity, id): DonationOption => {
    const amount = price * quantity;
    return { id, quantity, amount, displayText: getDisplayText(amount) };
  });

  return {
    isEnabled,
    options,
    /** -1 when the basket holds a quantity that is not on offer. */
    selectedOptionId: foundationAmountMultiples.indexOf(donation?.config.quantity ?? 0),

    selectOption({ quantity }: Pick<DonationOption, 'quantity'>) {
      const line = convertToBasketItem();
      if (!line) return;
      const config = { ...line.config, quantity };
      if (!donation) {
        if (quantity > 0) addToBasket(line.menuItem, config);
      } else if (quantity > 0) {
        editBasketItem(donation.basketItemKey, foundationPosItemId, config);
      } else {
        remove(donation.basketItemKey);
      }
    },

    /** Whether a line is the donation, which can only be taken out of the basket. */
    isItemVEXAFoundation,

    getFoundationAmountForEventTracking: () =>
      isEnabled ? getDisplayText(donation ? getLineTotal(donation) : 0) : undefined,
  };
}
