import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { WithSpringConfig } from 'react-native-reanimated';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { LocationUtils } from '#/core/device/LocationUtils';
import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { localizeString } from '#/core/texts/localizeString';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { drawerHeights } from '#/screens/finder/results/drawerHeights';
import type { FoundRestaurant } from '#/screens/finder/results/foundRestaurants';
import { BottomDrawer, type BottomDrawerHandle } from '#/ui-kit/components/modals/BottomDrawer';
import {
  BottomDrawerList,
  type BottomDrawerListHandle,
} from '#/ui-kit/components/modals/BottomDrawerList';
import { RestaurantCard } from '#/ui-kit/restaurants/RestaurantCard';
import { spacing } from '#/ui-kit/theme/theme';

export type RestaurantsListHandle = {
  /** Opens the drawer at one restaurant. */
  showRestaurant: (index: number) => void;
  /** Lowers the drawer, to leave room for what lies above it. */
  collapse: () => void;
};

type Props = {
  ref?: Ref<RestaurantsListHandle>;
  /** What the search has found. Each search begins at the top of the list. */
  found?: RestaurantRecord[];
  filteredRestaurants: FoundRestaurant[];
  selectedRestaurantIndex: number;
  onRestaurantSelect: (restaurant: FoundRestaurant, index: number) => void;
  onDrawerHandlePressed: () => void;
  /** Called when the drawer begins to expand or collapse; it starts expanded. */
  onDrawerMove: (isExpanded: boolean) => void;
  springConfig: WithSpringConfig;
};

export const testIds = {
  restaurantList: 'restaurantList:View',
  restaurantCard: 'restaurantList:Card',
} as const;

const EXPANDED = 1;
const snapPoints = [drawerHeights.collapsed, `${100 * drawerHeights.expanded}%`];

/** The cards of the found restaurants, in a drawer over the map. */
export function RestaurantsList({
  ref,
  found,
  filteredRestaurants,
  selectedRestaurantIndex,
  onRestaurantSelect,
  onDrawerHandlePressed,
  onDrawerMove,
  springConfig,
}: Props) {
  const { trackEvent } = useEventTracker();
  const drawer = useRef<BottomDrawerHandle>(null);
  const list = useRef<BottomDrawerListHandle>(null);
  const position = useRef(EXPANDED);
  const isNear = useRef(false);

  function scrollTo(index: number, animated: boolean) {
    isNear.current = false;
    if (index < filteredRestaurants.length) list.current?.scrollToIndex({ index, animated });
  }

  /** Scrolls in two steps to a card that isn't drawn yet, as the heights of cards differ. */
  function approach({ index, averageItemLength }: { index: number; averageItemLength: number }) {
    if (isNear.current) {
      logError('A restaurant’s card was not found', RestaurantError.FailedToScrollToRestaurant);
      return;
    }
    isNear.current = true;
    list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
    setTimeout(() => list.current?.scrollToIndex({ index }), 100);
  }

  useImperativeHandle(ref, () => ({
    showRestaurant(index) {
      scrollTo(index, true);
      drawer.current?.expand();
    },
    collapse: () => drawer.current?.collapse(),
  }));

  const showSelected = useEffectEvent(() => scrollTo(selectedRestaurantIndex, false));
  useEffect(() => showSelected(), [found]);

  function onAnimate(_: number, index: number) {
    onDrawerMove(index === EXPANDED);
    if (index === position.current) return;
    position.current = index;
    if (index === EXPANDED) {
      trackEvent(events.drawSliderOpen, { actionName: actions.findARestaurant.drawOpen });
    } else {
      trackEvent(events.drawSliderClosed, { actionName: actions.findARestaurant.drawClose });
    }
  }

  function onCardPress(wasExpanded: boolean, refid?: string) {
    trackEvent(wasExpanded ? events.restaurantCardCollapse : events.restaurantCardExpand, {
      restaurant_refid: refid,
    });
  }

  return (
    <BottomDrawer
      ref={drawer}
      snapPoints={snapPoints}
      initialIndex={EXPANDED}
      enablePanDownToClose={false}
      onAnimate={onAnimate}
      onHandlePress={onDrawerHandlePressed}
      springConfig={springConfig}
    >
      <BottomDrawerList
        ref={list}
        data={filteredRestaurants}
        keyExtractor={({ refid }: FoundRestaurant) => refid}
        renderItem={({ item, index }: { item: FoundRestaurant; index: number }) => (
          <RestaurantCard
            testID={testIds.restaurantCard}
            showShadow
            onPress={onCardPress}
            isSelected={index === selectedRestaurantIndex}
            identifier={String(index + 1)}
            {...item}
            showUnavailableOrderMsg={item.canCollect === false}
            unavailableOrderMsg={localizeString('findARestaurant.unavailableMobileOrdering')}
            distance={LocationUtils.metersToMiles(item.distance ?? 0)}
            orderButtonText={localizeString('findARestaurant.restaurantCardButton')}
            onOrderButtonPressed={() => onRestaurantSelect(item, index)}
            collectAvailable
            recentlyViewedLabel={localizeString('findARestaurant.recentlyViewed')}
            openingHoursLabel={localizeString('findARestaurant.openingHoursLabel')}
            facilitiesLabel={localizeString('findARestaurant.facilitiesLabel')}
            aggregatorsLabel={localizeString('findARestaurant.aggregatorsLabel')}
          />
        )}
        onScrollToIndexFailed={approach}
        alwaysBounceVertical={false}
        contentContainerStyle={styles.content}
        testID={testIds.restaurantList}
      />
    </BottomDrawer>
  );
}

const styles = StyleSheet.create({
  content: {
    gap: spacing.small,
    minHeight: drawerHeights.collapsed,
    paddingHorizontal: spacing.small,
    paddingBottom: spacing.large,
  },
});
