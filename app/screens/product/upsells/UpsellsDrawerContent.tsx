import { useEffect, useEffectEvent, useReducer } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { getProductImagePath } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { useNow } from '#/core/device/useNow';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { MenuProduct } from '#/menu/menuTypes';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import {
  initialUpsellsState,
  upsellsReducer,
  type UpsellsState,
} from '#/screens/product/upsells/upsellsReducer';
import { Button } from '#/ui-kit/components/buttons/Button';
import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { UpsellItem } from '#/ui-kit/menu/UpsellItem';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  upsells: MenuProduct[];
  findUpsellsAt: (now: number) => MenuProduct[];
  onConfirm: (counts: UpsellsState) => void;
};

const CLOCK_INTERVAL = 30_000;

export const testIds = { noThanksButton: 'UpsellsDrawerContent:NoThanksButton' } as const;

const { addAddon, addAddonCTA, quantityUp, quantityDown, noThanks } = actions.upsellsActions;

/** The upsells of a product, with a count for each, and what the menu has no longer. */
export function UpsellsDrawerContent({ upsells, findUpsellsAt, onConfirm }: Props) {
  const { trackEvent, trackButtonClick, trackScreenView } = useEventTracker();
  const { isCaloriesAvailable, enableSmallAddonButtons, enableAddonBorderAndTick } = useConfig();
  const { getDVMaxQuantity } = useDisruptiveItems();
  const displayPrice = useDisplayPrice();
  const [allCounts, change] = useReducer(upsellsReducer, initialUpsellsState);

  const onMenu = findUpsellsAt(useNow(CLOCK_INTERVAL));
  const offered = upsells.flatMap(
    ({ posItemId }) => onMenu.find((upsell) => upsell.posItemId === posItemId) ?? [],
  );
  const isOffered = (id: string) => offered.some(({ posItemId }) => posItemId === id);
  const counts = Object.fromEntries(Object.entries(allCounts).filter(([id]) => isOffered(id)));
  const gone = upsells.filter(({ posItemId }) => !isOffered(posItemId)).map(({ name }) => name);
  const notice =
    gone.length > 0
      ? localizeString('ProductScreen.upsells.gone', { names: gone.join(', ') })
      : undefined;
  useAnnouncement(notice);
  const hasChosen = Object.keys(counts).length > 0;

  const trackView = useEffectEvent(() => trackScreenView(ScreenNames.addons));
  useEffect(() => void trackView(), []);

  function confirm() {
    if (!hasChosen) {
      trackButtonClick(noThanks);
      trackEvent(events.noThanks);
    }
    onConfirm(counts);
  }

  function drawUpsell({ posItemId, productId, ...upsell }: MenuProduct, index: number) {
    const price = displayPrice(upsell.price);
    const max = getDVMaxQuantity(productId ?? '');
    const tracked = {
      buttonOrder: index + 1,
      productValue: price,
      productName: upsell.name,
      productIDs: productId,
    };

    function addByRow() {
      change({ id: posItemId, change: 1, max });
      trackEvent(events.buttonClick, { ...tracked, actionName: addAddon });
    }

    function addByButton() {
      change({ id: posItemId, change: 1, max });
      trackEvent(events.addButton, {
        button_order: index + 1,
        product_value: price,
        product_id: productId,
      });
      trackEvent(events.buttonClick, { ...tracked, actionName: addAddonCTA });
    }

    function count(by: 1 | -1) {
      trackButtonClick(by > 0 ? quantityUp : quantityDown);
      change({ id: posItemId, change: by, max });
    }

    return (
      // Screen readers skip the row, as its buttons do the same.
      <Pressable
        key={posItemId}
        accessible={false}
        tabIndex={-1}
        onPress={counts[posItemId] ? undefined : addByRow}
      >
        <UpsellItem
          item={{
            ...upsell,
            posItemId,
            price,
            imagePath: upsell.imagePath && getProductImagePath(upsell.imagePath),
          }}
          state={counts}
          max={max}
          onAddPressed={addByButton}
          onPlusPressed={() => count(1)}
          onRemovePressed={() => count(-1)}
          addLabel={localizeString('ProductScreen.add')}
          isCaloriesAvailable={isCaloriesAvailable}
          kilojouleLabel={localizeString('nutrition.kilojoule')}
          kilocalorieLabel={localizeString('nutrition.kilocalorie')}
          caloriesUnavailableLabel={localizeString('nutrition.caloriesUnavailable')}
          showLargeAddButton={!enableSmallAddonButtons}
          enableAddonBorderAndTick={enableAddonBorderAndTick}
        />
      </Pressable>
    );
  }

  return (
    <View style={styles.panel}>
      {notice ? (
        <View role="alert" style={styles.notice}>
          <ErrorItem message={notice} />
        </View>
      ) : null}
      <ScrollView showsVerticalScrollIndicator={false}>{offered.map(drawUpsell)}</ScrollView>
      <View style={styles.footer}>
        <Button
          type={hasChosen ? 'primary' : 'secondary'}
          text={localizeString(
            hasChosen ? 'ProductScreen.upsells.addToOrder' : 'ProductScreen.upsells.noThanks',
          )}
          onPress={confirm}
          testID={testIds.noThanksButton}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: colors.white },
  notice: { padding: spacing.medium },
  // Below the list and not over it, or it would cover an upsell's own button on a short screen.
  footer: { paddingTop: spacing.medium, paddingHorizontal: '5%' },
});
