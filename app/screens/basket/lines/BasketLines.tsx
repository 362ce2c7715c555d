import { View } from 'react-native';

import type { BasketDisplayLine } from '#/basket/useBasket';
import { useConfig } from '#/core/config/ConfigProvider';
import { BasketItem } from '#/screens/basket/lines/BasketItem';
import { BasketItemUnavailable } from '#/screens/basket/lines/BasketItemUnavailable';
import { sortDisplayItems } from '#/screens/basket/lines/sortDisplayItems';

/** The lines of the basket, each with its add-ons below. */
export function BasketLines({ lines }: { lines: BasketDisplayLine[] }) {
  const { bagTaxPosItemIds } = useConfig();
  // An add-on that the restaurant doesn't have gets a line of its own, with the reason.
  const addOns = lines.filter(({ config, isInvalid }) => config.isAddOn && !isInvalid);
  const shown = sortDisplayItems(lines, bagTaxPosItemIds).filter((line) => !addOns.includes(line));

  return (
    <View>
      {shown.map((line, index) => {
        const { basketItemKey, isInvalid, lostChoices } = line;
        // A line that has only lost some of its choices can be edited.
        const Line = isInvalid && !lostChoices ? BasketItemUnavailable : BasketItem;
        return (
          <Line
            key={basketItemKey}
            item={line}
            addOns={addOns.filter(({ item }) => item.parent && basketItemKey in item.parent)}
            lastItem={index === shown.length - 1}
          />
        );
      })}
    </View>
  );
}
