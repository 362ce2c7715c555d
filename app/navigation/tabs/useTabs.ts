import { useDispatch, useSelector } from 'react-redux';

import type { AppDispatch } from '#/core/globalStore/store';
import {
  getActiveTab,
  getPreviousTab,
  getTabIndicators,
  setActiveTab,
  setTabIndicator,
} from '#/core/globalStore/tabIndicatorsSlice';
import type { TabBadge } from '#/core/globalStore/tabIndicatorsSlice';

/** The badges of the tab bar, and the tab that was opened last. */
export function useTabs() {
  const dispatch = useDispatch<AppDispatch>();
  const indicators = useSelector(getTabIndicators);

  return {
    activeTab: useSelector(getActiveTab),
    previousTab: useSelector(getPreviousTab),
    getTabIndicator: (tab: string): TabBadge | undefined => indicators[tab],
    setTabIndicator: (tab: string, value: TabBadge) => dispatch(setTabIndicator(tab, value)),
    setActiveTab: (tab: string) => dispatch(setActiveTab(tab)),
  };
}
