import { View } from 'react-native';

import type { BasketDisplayLine } from '#/basket/useBasket';
import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { BasketItem } from '#/screens/basket/lines/BasketItem';
import { BasketItemUnavailable } from '#/screens/basket/lines/BasketItemUnavailable';
import { sortDisplayItems } from '#/screens/basket/lines/sortDisplayItems';

/** What the basket holds; extras stand under the line that they belong to. */
export function BasketLines({ lines }: { lines: BasketDisplayLine[] }) {
  const { bagTaxPosItemIds } = useConfig();
  // An extra that the restaurant doesn't have stands by itself, with the reason.
  const addOns = lines.filter(({ config, isInvalid }) => config.isAddOn && !isInvalid);
  const shown = sortDisplayItems(lines, bagTaxPosItemIds).filter((line) => !addOns.includes(line));

  return (
    <View>
      {shown.map((line, index) => {
        const { basketItemKey, isInvalid } = line;
        const lastItem = index === shown.length - 1;
        return isInvalid ? (
          <BasketItemUnavailable
            key={basketItemKey}
            item={line}
            index={index}
            lastItem={lastItem}
          />
        ) : (
          <BasketItem
            key={basketItemKey}
            item={line}
            addOns={addOns.filter(({ item }) => item.parent && basketItemKey in item.parent)}
            lastItem={lastItem}
            nestedAddOnsLabel={localizeString('basket.nestedAddOnsLabel')}
          />
        );
      })}
    </View>
  );
}
