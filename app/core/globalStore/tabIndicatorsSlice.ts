/** A badge's number or text; null for none. */
export type TabBadge = number | string | null;

type TabIndicatorsState = {
  ActiveTab?: string;
  PreviousTab?: string;
  TabIndicators: Partial<Record<string, TabBadge>>;
};

type WithTabs = { TabIndicators: TabIndicatorsState };

export const SET_ACTIVE_TAB = 'vexa/tabs/SET_ACTIVE_TAB';
export const SET_TAB_INDICATOR = 'vexa/tabs/SET_TAB_INDICATOR';

const initialState: TabIndicatorsState = { TabIndicators: {} };

const setActiveTab = (tab: string) => ({ type: SET_ACTIVE_TAB, tab }) as const;

const setTabIndicator = (tab: string, value: TabBadge) =>
  ({ type: SET_TAB_INDICATOR, tab, value }) as const;

type TabIndicatorsAction = ReturnType<typeof setActiveTab | typeof setTabIndicator>;

const getActiveTab = ({ TabIndicators }: WithTabs) => TabIndicators.ActiveTab;
const getPreviousTab = ({ TabIndicators }: WithTabs) => TabIndicators.PreviousTab;
const getTabIndicators = ({ TabIndicators }: WithTabs) => TabIndicators.TabIndicators;

function TabIndicators(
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

/** The tabs' part of the global store: its reducer, actions and selectors. */
export const tabIndicatorsSlice = {
  reducer: TabIndicators,
  initialState,
  setActiveTab,
  setTabIndicator,
  getActiveTab,
  getPreviousTab,
  getTabIndicators,
};
