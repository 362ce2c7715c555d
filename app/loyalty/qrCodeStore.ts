import { readMemberId } from '#/core/member/readMemberId';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { getQrCode } from '#/loyalty/getQrCode';
import type { QrCodeData } from '#/loyalty/getQrCode';

type QrCodeState = {
  /** The last code that was issued on this phone, whoever is signed in now. */
  qrCodeData: QrCodeData | null;
  /** Fetches a new code; when that fails, the last one stays. */
  refresh: (userId: string) => Promise<QrCodeData>;
  clear: () => void;
};

export const useQrCodeStore = createPersistedStore<QrCodeState>(
  StoreName.QrCodeData,
  (set, get) => ({
    qrCodeData: null,
    async refresh(userId) {
      const qrCodeData = await getQrCode(userId);
      // The member may have signed out meanwhile; nothing of theirs stays on the phone then.
      if (readMemberId() === userId) set({ qrCodeData });
      return qrCodeData;
    },
    clear() {
      // Screens with a code that never runs out call this again and again.
      if (get().qrCodeData) set({ qrCodeData: null });
    },
  }),
  { storage: keyValueStorage },
);
