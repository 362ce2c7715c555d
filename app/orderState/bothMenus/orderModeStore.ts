import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { isDelivery, MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import type { CollectServiceType, ModeType, ServiceType } from '#/orderState/orderTypes';

type OrderModeState = {
  modeType: ModeType;
  /** How a collect order is handed over; outlives a change to delivery and back. */
  serviceType: CollectServiceType | undefined;
  /** Does nothing without a mode: one that was chosen can't be taken back. */
  setModeType: (modeType: ModeType | undefined) => void;
  /** Takes only a collect service type, and only in collect mode. */
  setServiceType: (serviceType: ServiceType | undefined) => void;
  /** The active service type: "Delivery" in delivery mode. */
  getServiceType: () => ServiceType | undefined;
};

const collectServiceTypes: ReadonlySet<unknown> = new Set([
  SERVICE_TYPE.TAKEAWAY,
  SERVICE_TYPE.DINE_IN,
  SERVICE_TYPE.TABLE_SERVICE,
  SERVICE_TYPE.DRIVE_THRU,
  SERVICE_TYPE.NOT_SET,
]);

const isCollectServiceType = (value: unknown): value is CollectServiceType | undefined =>
  collectServiceTypes.has(value);

/** The order type while collect and delivery keep a menu each. */
export const useOrderModeAndServiceTypeStore = createPersistedStore<OrderModeState>(
  StoreName.OrderModeAndServiceType,
  (set, get) => ({
    modeType: MODE_TYPE.COLLECT,
    serviceType: SERVICE_TYPE.NOT_SET,
    setModeType(modeType) {
      if (modeType) set({ modeType });
    },
    setServiceType(serviceType) {
      if (get().modeType === MODE_TYPE.COLLECT && isCollectServiceType(serviceType)) {
        set({ serviceType });
      }
    },
    getServiceType: () => (isDelivery(get().modeType) ? SERVICE_TYPE.DELIVERY : get().serviceType),
  }),
  { version: 1, leaveOut: ['serviceType'] },
);
