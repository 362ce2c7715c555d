import { ScrollView, StyleSheet, View } from 'react-native';

import { addItemToBasket } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import type { KeyedBasketItem } from '#/basket/basketTypes';
import { toBasketLine } from '#/basket/lines/toBasketLine';
import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { useExperiment } from '#/core/config/features/useExperiment';
import { useNow } from '#/core/device/useNow';
import { store } from '#/core/globalStore/store';
import { localizeString } from '#/core/texts/localizeString';
import { useIsSoldAt } from '#/menu/useIsSoldAt';
import { useShownSections } from '#/ordering/useShownSections';
import { getProductByPosItemIdAdapter } from '#/orderState/activeMenu';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { CrossSellItem } from '#/screens/basket/crossSell/CrossSellItem';
import {
  isCrossSellProduct,
  updateUpsellsPrice,
} from '#/screens/basket/crossSell/updateUpsellsPrice';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const crossSellSectionTestId = 'CrossSellSection:SectionView';

const CLOCK_INTERVAL = 30_000;

const isInBasket = (lines: KeyedBasketItem[], posItemId: string) =>
  lines.some(({ item }) => item._source.posItemId === posItemId);

/** A hook of its own, so that a change of the basket doesn't work out the products anew. */
function useRecommendedProducts() {
  const { enableBasketCrossSell } = useConfig();
  const { data } = useExperiment('basket_cross_sell');
  const sections = useShownSections();
  return enableBasketCrossSell ? updateUpsellsPrice(sections, data.filter(isCrossSellProduct)) : [];
}

type Props = {
  /** Called before a product goes into the basket. */
  onAdd: () => void;
};

/** The cross-sell: products that one press adds to the basket. */
export function CrossSellSection({ onAdd }: Props) {
  const products = useRecommendedProducts();
  const { items } = useBasket();
  const { trackEvent } = useEventTracker();
  const { products: onMenu } = useV10MenuAdapter();
  const isSoldAt = useIsSoldAt();
  const now = useNow(CLOCK_INTERVAL);

  const offered = products.filter(
    ({ posItemId }) =>
      !isInBasket(items, posItemId) &&
      onMenu.some((product) => product.posItemId === posItemId && isSoldAt(product, now)),
  );

  function add(posItemId: string) {
    const state = store.getState();
    // A second press can come before the product has left the row.
    if (isInBasket(basketSelectors.getBasketItems(state), posItemId)) return;

    trackEvent(events.crossSellAddToOrder);
    const product = getProductByPosItemIdAdapter(state, posItemId);
    const line = product && toBasketLine(product);
    if (!line) return;
    onAdd();
    addItemToBasket(line.item, line.config);
  }

  return (
    <View style={styles.section} testID={crossSellSectionTestId}>
      {offered.length > 0 ? (
        <>
          <Text type="subtitle">{localizeString('basket.crossSellTitle')}</Text>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.row}
            contentContainerStyle={styles.products}
          >
            {offered.map((product) => (
              <CrossSellItem key={product.posItemId} item={product} onAddPressed={add} />
            ))}
          </ScrollView>
          <Divider style={styles.divider} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.xSmall, backgroundColor: colors.backgroundColor },
  // The row runs out of the screen at both sides.
  row: { marginHorizontal: -spacing.medium },
  divider: { marginTop: spacing.xSmall },
  products: { gap: spacing.xSmall, paddingHorizontal: spacing.medium },
});
