type PendingNavigationFields = {
  goToProduct: { posItemId: string } | null;
  goToMenuCategory: string | null;
  /** The order mode that `goToMenuCategory` is meant for; null for any. */
  goToOnSpecificOrderMode: string | null;
  /** The link to a product or category that a delivery order began with. */
  activeDeepLink: string;
};

export type PendingNavigationSlice = PendingNavigationFields & {
  setGoToProduct: (product: { posItemId: string } | null) => void;
  setGoToMenuCategory: (category: string | null) => void;
  setgoToOnSpecificOrderMode: (mode: string | null) => void;
  setActiveDeepLink: (link: string) => void;
};

/** What to open once there is a menu. */
export const createPendingNavigationSlice = (
  set: (changes: Partial<PendingNavigationFields>) => void,
): PendingNavigationSlice => ({
  goToProduct: null,
  goToMenuCategory: null,
  goToOnSpecificOrderMode: null,
  activeDeepLink: '',

  setGoToProduct: (goToProduct) => set({ goToProduct }),
  setGoToMenuCategory: (goToMenuCategory) => set({ goToMenuCategory }),
  setgoToOnSpecificOrderMode: (goToOnSpecificOrderMode) => set({ goToOnSpecificOrderMode }),
  setActiveDeepLink: (activeDeepLink) => set({ activeDeepLink }),
});
