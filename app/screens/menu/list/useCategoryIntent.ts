import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { ShownSection } from '#/ordering/menuSections';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

const modes: unknown[] = [MODE_TYPE.COLLECT, MODE_TYPE.DELIVERY];

function dropIntent() {
  const { setGoToMenuCategory, setgoToOnSpecificOrderMode } = useFindRestaurantStore.getState();
  setGoToMenuCategory(null);
  setgoToOnSpecificOrderMode(null);
}

/**
 * Follows the home screen's wish to see a category: once, as soon as there is a menu, and only
 * while this menu is on screen.
 */
export function useCategoryIntent(
  sections: ShownSection[],
  scrollTo: (index: number, title: string) => void,
) {
  const isFocused = useIsFocused();
  const { modeType } = useOrderTypeAdapter();
  const category = useFindRestaurantStore((store) => store.goToMenuCategory);
  const orderMode = useFindRestaurantStore((store) => store.goToOnSpecificOrderMode);

  const follow = useEffectEvent((wanted: string) => {
    dropIntent();
    if (orderMode !== modeType && modes.includes(orderMode)) return;
    const name = wanted.toLowerCase();
    const index = sections.findIndex(({ title }) => title.toLowerCase().includes(name));
    if (index !== -1) scrollTo(index, wanted);
  });
  const hasMenu = sections.length > 0;
  useEffect(() => {
    if (isFocused && hasMenu && category) follow(category);
  }, [isFocused, hasMenu, category]);

  useEffect(() => (isFocused ? dropIntent : undefined), [isFocused]);
}
