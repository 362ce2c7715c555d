export type TabIndicatorsState = {
  ActiveTab?: string;
  PreviousTab?: string;
  TabIndicators: Record<string, unknown>;
};

export const initialState: TabIndicatorsState = { TabIndicators: {} };

export const setActiveTab = (tab: string) => ({ type: 'vexa/tabs/SET_ACTIVE_TAB', tab }) as const;

export const setTabIndicator = (tab: string, value: unknown) =>
  ({ type: 'vexa/tabs/SET_TAB_INDICATOR', tab, value }) as const;

export type TabIndicatorsAction = ReturnType<typeof setActiveTab | typeof setTabIndicator>;

export function TabIndicators(
  state: TabIndicatorsState = initialState,
  action: TabIndicatorsAction,
): TabIndicatorsState {
  switch (action.type) {
    case 'vexa/tabs/SET_ACTIVE_TAB':
      return { ...state, ActiveTab: action.tab, PreviousTab: state.ActiveTab };
    case 'vexa/tabs/SET_TAB_INDICATOR':
      return {
        ...state,
        TabIndicators: { ...state.TabIndicators, [action.tab]: action.value },
      };
    default:
      return state;
  }
}
