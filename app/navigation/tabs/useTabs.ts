import { useDispatch, useSelector } from 'react-redux';

import type { AppDispatch } from '#/core/globalStore/store';
import { tabIndicatorsSlice } from '#/core/globalStore/tabIndicatorsSlice';
import type { TabBadge } from '#/core/globalStore/tabIndicatorsSlice';

/** The badges of the tab bar, and the tab that was opened last. */
export function useTabs() {
  const dispatch = useDispatch<AppDispatch>();
  const indicators = useSelector(tabIndicatorsSlice.getTabIndicators);

  return {
    activeTab: useSelector(tabIndicatorsSlice.getActiveTab),
    previousTab: useSelector(tabIndicatorsSlice.getPreviousTab),
    getTabIndicator: (tab: string): TabBadge | undefined => indicators[tab],
    setTabIndicator: (tab: string, value: TabBadge) =>
      dispatch(tabIndicatorsSlice.setTabIndicator(tab, value)),
    setActiveTab: (tab: string) => dispatch(tabIndicatorsSlice.setActiveTab(tab)),
  };
}
