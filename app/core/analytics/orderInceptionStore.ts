import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';

const STANDARD = 'standard';

type OrderInceptionState = {
  /** How the customer began the current order: "standard", "deeplink" or "reorder". */
  inception: string;
  /** The inception of each placed order until its check-in, by web order number. */
  activeOrders: Record<string, string>;
  setInception: (inception: string) => void;
  addActiveOrder: (webOrderNumber: string) => void;
  /** Forgets the order, and sets `inception` back to "standard". */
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
