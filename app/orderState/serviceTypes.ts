export type ServiceTypeInfo = {
  /** Key of a text, as are those of its card. */
  name: string;
  icon?: 'dineIn' | 'takeaway' | 'tableService' | 'driveThru' | 'delivery';
  /** Which of a restaurant's opening hours govern it. */
  openingType?: string;
  /** What analytics calls it. */
  event?: string;
  /** The card of those that customers choose from. */
  card?: { label: string; description: string; artwork: string };
};

const rows: Record<string, ServiceTypeInfo> = {
  DineIn: {
    name: 'basket.dineIn',
    icon: 'dineIn',
    openingType: 'Standard',
    event: 'dine_in',
    card: {
      label: 'serviceTypeSelect.dineInLabel',
      description: 'serviceTypeSelect.dineInDesc',
      artwork: 'dine in',
    },
  },
  TakeAway: {
    name: 'basket.takeaway',
    icon: 'takeaway',
    openingType: 'Collect',
    event: 'take_away',
    card: {
      label: 'serviceTypeSelect.takeawayLabel',
      description: 'serviceTypeSelect.takeawayDesc',
      artwork: 'takeaway',
    },
  },
  TableService: {
    name: 'basket.tableService',
    icon: 'tableService',
    openingType: 'Standard',
    event: 'table_service',
    card: {
      label: 'serviceTypeSelect.tableServiceLabel',
      description: 'serviceTypeSelect.tableServiceDesc',
      artwork: 'table service',
    },
  },
  Drivethru: {
    name: 'basket.driveThru',
    icon: 'driveThru',
    openingType: 'Drivethru',
    event: 'drive_thru',
    card: {
      label: 'serviceTypeSelect.drivethruLabel',
      description: 'serviceTypeSelect.drivethruDesc',
      artwork: 'drive thru',
    },
  },
  // Restaurants may name it, but the app doesn't offer it.
  Kerbside: { name: 'basket.kerbside', openingType: 'Takeaway' },
  Delivery: {
    name: 'basket.delivery',
    icon: 'delivery',
    openingType: 'Delivery',
    event: 'delivery',
  },
};

/**
 * What each service type is called, drawn and reported as, in the order in which they are offered.
 * The one without a key stands for no choice yet.
 */
export const serviceTypes: ReadonlyMap<string | undefined, ServiceTypeInfo> = new Map([
  ...Object.entries(rows),
  [undefined, { name: 'basket.noServiceType', event: 'not_yet_set' }],
]);
