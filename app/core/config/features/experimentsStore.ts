import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';

type ListName =
  | 'basket_cross_sell'
  | 'hero_carousel_offers'
  | 'home_screen_menu_categories'
  | 'logged_out_offers_menu'
  | 'logged_out_offers_home_screen';

/** The lists that marketing can change remotely. Each reader checks its own lists. */
export type ExperimentVariables = Record<ListName, { data: unknown[] }> & {
  addons_for_offers: { offers: unknown[]; suggestionGroups: unknown[] };
};

export const defaultVariables: ExperimentVariables = {
  basket_cross_sell: { data: [] },
  hero_carousel_offers: { data: [] },
  addons_for_offers: { offers: [], suggestionGroups: [] },
  home_screen_menu_categories: { data: [] },
  logged_out_offers_menu: { data: [] },
  logged_out_offers_home_screen: { data: [] },
};

/** Records by market ("GB", "IE"); the `variables` of each should be `ExperimentVariables`. */
export type ExperimentData = Record<string, unknown>;

type ExperimentsState = {
  /** The last document as it arrived, so anything in it may be missing. */
  experimentData: ExperimentData;
  setExperimentData: (data: ExperimentData) => void;
};

export const useExperimentsStore = createPersistedStore<ExperimentsState>(
  StoreName.Experiments,
  (set) => ({
    experimentData: {
      GB: { variables: defaultVariables },
      IE: { variables: defaultVariables },
    },
    setExperimentData: (experimentData) => set({ experimentData }),
  }),
);
