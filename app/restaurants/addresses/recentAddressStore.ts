import { EnvUtils } from '#/core/config/EnvUtils';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useAddressOnMap } from '#/restaurants/addresses/useAddressOnMap';

type RecentAddressState = {
  /** Newest first, one for each summary line. */
  recentAddresses: CustomerAddress[];
  /** The member who ordered last; null for a guest. */
  ownerId: string | null;
  maxRecords: number;
  runningId: number;
  addRecentAddress: (address: CustomerAddress) => void;
  removeRecentAddress: (id: string) => void;
  removeRecentAddressBySummaryLine: (summaryLine: string) => void;
  getRecentAddressById: (id: string) => CustomerAddress | undefined;
  existsBySummaryLine: (summaryLine: string) => boolean;
  reset: () => void;
};

/** The stored record has a number of its own, which an earlier version of the app may have left. */
const maxRecords = 3;

const encryptionKey = EnvUtils.getEnvParam('storage.encryptionKeys.recentAddresses') ?? undefined;

/** The addresses that this device last ordered deliveries to. */
export const useRecentAddressStore = createPersistedStore<RecentAddressState>(
  StoreName.RecentAddress,
  (set, get) => ({
    recentAddresses: [],
    ownerId: null,
    maxRecords,
    runningId: 0,
    addRecentAddress: (address) =>
      set(({ recentAddresses, runningId }) => {
        const others = recentAddresses.filter(
          ({ summaryline }) => summaryline !== address.summaryline,
        );
        return {
          recentAddresses: [{ ...address, id: String(runningId) }, ...others].slice(0, maxRecords),
          runningId: runningId + 1,
        };
      }),
    removeRecentAddress: (id) =>
      set(({ recentAddresses }) => ({
        recentAddresses: recentAddresses.filter((address) => address.id !== id),
      })),
    removeRecentAddressBySummaryLine: (summaryLine) =>
      set(({ recentAddresses }) => ({
        recentAddresses: recentAddresses.filter(({ summaryline }) => summaryline !== summaryLine),
      })),
    getRecentAddressById: (id) => get().recentAddresses.find((address) => address.id === id),
    existsBySummaryLine: (summaryLine) =>
      get().recentAddresses.some(({ summaryline }) => summaryline === summaryLine),
    reset: () => set({ recentAddresses: [], ownerId: null, runningId: 0 }),
  }),
  { storage: getPersistentStorage(StoreName.RecentAddress, { encryptionKey }) },
);

/** The recent addresses, and what happens when one of them is picked for a delivery. */
export function useRecentAddress() {
  const showOnMap = useAddressOnMap();
  const setAddressQuery = useFindRestaurantStore((store) => store.setAddressQuery);
  const {
    recentAddresses,
    getRecentAddressById,
    addRecentAddress,
    removeRecentAddressBySummaryLine,
    existsBySummaryLine,
  } = useRecentAddressStore();

  /** Answers as `useAddressOnMap` does. */
  async function onAddressSelection(address: CustomerAddress) {
    setAddressQuery(address.summaryline ?? '');
    const isLocated = await showOnMap(address);
    if (isLocated) addRecentAddress(address);
    return isLocated;
  }

  return {
    onAddressSelection,
    recentAddresses,
    getRecentAddressById,
    addRecentAddress,
    removeRecentAddressBySummaryLine,
    existsBySummaryLine,
  };
}
