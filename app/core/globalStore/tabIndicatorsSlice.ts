/** A badge's number or text; null for none. */
export type TabBadge = number | string | null;

export type TabIndicatorsState = {
  ActiveTab?: string;
  PreviousTab?: string;
  TabIndicators: Partial<Record<string, TabBadge>>;
};

type WithTabs = { TabIndicators: TabIndicatorsState };

export const SET_ACTIVE_TAB = 'vexa/tabs/SET_ACTIVE_TAB';
export const SET_TAB_INDICATOR = 'vexa/tabs/SET_TAB_INDICATOR';

export const initialState: TabIndicatorsState = { TabIndicators: {} };

export const setActiveTab = (tab: string) => ({ type: SET_ACTIVE_TAB, tab }) as const;

export const setTabIndicator = (tab: string, value: TabBadge) =>
  ({ type: SET_TAB_INDICATOR, tab, value }) as const;

export type TabIndicatorsAction = ReturnType<typeof setActiveTab | typeof setTabIndicator>;

export const getActiveTab = ({ TabIndicators }: WithTabs) => TabIndicators.ActiveTab;
export const getPreviousTab = ({ TabIndicators }: WithTabs) => TabIndicators.PreviousTab;
export const getTabIndicators = ({ TabIndicators }: WithTabs) => TabIndicators.TabIndicators;

export function TabIndicators(
  state: TabIndicatorsState = initialState,
  action: TabIndicatorsAction,
): TabIndicatorsState {
  switch (action.type) {
    case SET_ACTIVE_TAB:
      return { ...state, ActiveTab: action.tab, PreviousTab: state.ActiveTab };
    case SET_TAB_INDICATOR:
      return {
        ...state,
        TabIndicators: { ...state.TabIndicators, [action.tab]: action.value },
      };
    default:
      return state;
  }
}
