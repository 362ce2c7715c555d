import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';

const STANDARD = 'standard';

type OrderInceptionState = {
  /** How the customer came to the order that is being made: "standard", "deeplink" or "reorder". */
  inception: string;
  /** The same for each placed order until it is checked in, by web order number. */
  activeOrders: Record<string, string>;
  setInception: (inception: string) => void;
  addActiveOrder: (webOrderNumber: string) => void;
  /** Forgets the order; the next one starts as "standard" again. */
  removeActiveOrder: (webOrderNumber: string) => void;
  getOrderInception: (webOrderNumber: string) => string | undefined;
  reset: () => void;
};

export const useOrderInceptionStore = createPersistedStore<OrderInceptionState>(
  StoreName.OrderInception,
  (set, get) => ({
    inception: STANDARD,
    activeOrders: {},
    setInception: (inception) => set({ inception }),
    addActiveOrder: (webOrderNumber) =>
      set(({ inception, activeOrders }) => ({
        activeOrders: { ...activeOrders, [webOrderNumber]: inception },
      })),
    removeActiveOrder: (webOrderNumber) =>
      set(({ activeOrders: { [webOrderNumber]: _removed, ...activeOrders } }) => ({
        inception: STANDARD,
        activeOrders,
      })),
    getOrderInception: (webOrderNumber) => get().activeOrders[webOrderNumber],
    reset: () => set({ inception: STANDARD, activeOrders: {} }),
  }),
);
