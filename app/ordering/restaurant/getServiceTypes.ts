import { localizeString } from '#/core/texts/localizeString';
import type { ServiceType } from '#/orderState/orderTypes';
import type { IconName } from '#/ui-kit/icons/iconNames';

type ServiceTypeRow = { label: string; description: string; icon?: IconName };

/** What each service type is called and drawn as; an unset one finds its row, too. */
export function getServiceTypes(): Record<ServiceType | 'undefined', ServiceTypeRow> {
  return {
    DineIn: {
      label: localizeString('basket.dineIn'),
      description: localizeString('basket.dineInDescription'),
      icon: 'dineIn',
    },
    TableService: {
      label: localizeString('basket.tableService'),
      description: localizeString('basket.tableServiceDescription'),
      icon: 'tableService',
    },
    TakeAway: {
      label: localizeString('basket.takeaway'),
      description: localizeString('basket.takeawayDescription'),
      icon: 'takeaway',
    },
    Drivethru: {
      label: localizeString('basket.driveThru'),
      description: localizeString('basket.driveThruDescription'),
      icon: 'driveThru',
    },
    Delivery: {
      label: localizeString('basket.delivery'),
      description: localizeString('basket.deliveryDescription'),
      icon: 'delivery',
    },
    undefined: { label: 'No service selected', description: '' },
  };
}
