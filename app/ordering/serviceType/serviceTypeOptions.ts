import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { buildEnv } from '#/core/platform/app/buildEnv';
import type { AggregatorName } from '#/ui-kit/components/texts/DictionaryUtils';
import type { IconName } from '#/ui-kit/icons/iconNames';

export type ServiceTypeOption = {
  /** What restaurants and the display order call it. */
  typeKey: string;
  /** What an order stores. */
  key: string;
  /** The label of the opening hours that govern it. */
  hoursKey: string;
  /** Key of a text, like `description` and `buttonText`. */
  label: string;
  description: string;
  icon?: IconName;
  /** Only aggregators have this and the fields below: orders are made in their app or on a page. */
  aggregatorName?: AggregatorName;
  buttonText?: string;
  appScheme?: string;
  webAddress?: string;
};

const keyOf = (path: TextPath, builtIn: string) => EnvUtils.getEnvParam(path) ?? builtIn;

/** The ways to get an order that a restaurant may offer, aggregators last. */
export const SERVICE_TYPE_OPTIONS: ServiceTypeOption[] = [
  {
    typeKey: 'DineIn',
    key: keyOf('serviceType.dineIn', 'DineIn'),
    hoursKey: 'Table Service',
    label: 'serviceTypeSelect.dineInLabel',
    description: 'serviceTypeSelect.dineInDesc',
    icon: 'dineIn',
  },
  {
    typeKey: 'TakeAway',
    key: keyOf('serviceType.takeAway', 'TakeAway'),
    hoursKey: 'Takeaway',
    label: 'serviceTypeSelect.takeawayLabel',
    description: 'serviceTypeSelect.takeawayDesc',
    icon: 'takeaway',
  },
  {
    typeKey: 'TableService',
    key: keyOf('serviceType.tableService', 'TableService'),
    hoursKey: 'Table Service',
    label: 'serviceTypeSelect.tableServiceLabel',
    description: 'serviceTypeSelect.tableServiceDesc',
    icon: 'tableService',
  },
  {
    typeKey: 'Drivethru',
    key: keyOf('serviceType.driveThru', 'Drivethru'),
    hoursKey: 'Drive Thru',
    label: 'serviceTypeSelect.drivethruLabel',
    description: 'serviceTypeSelect.drivethruDesc',
    icon: 'driveThru',
  },
  {
    typeKey: 'Kerbside',
    key: keyOf('serviceType.kerbside', 'Kerbside'),
    hoursKey: 'kerbside',
    label: 'serviceTypeSelect.kerbsideLabel',
    description: 'serviceTypeSelect.kerbsideDesc',
    icon: 'kerbSide',
  },
  {
    typeKey: 'JustEat',
    key: 'JustEat',
    hoursKey: 'Justeat',
    label: 'serviceTypeSelect.justEatLabel',
    description: 'serviceTypeSelect.justEatDesc',
    aggregatorName: 'Justeat',
    buttonText: 'serviceTypeSelect.justEatButton',
    appScheme: 'justeat://',
    webAddress: buildEnv('LINKS_JUST_EAT'),
  },
  {
    typeKey: 'Deliveroo',
    key: 'Deliveroo',
    hoursKey: 'deliveroo',
    label: 'serviceTypeSelect.deliverooLabel',
    description: 'serviceTypeSelect.deliverooDesc',
    aggregatorName: 'Deliveroo',
    buttonText: 'serviceTypeSelect.deliverooButton',
    appScheme: 'deliveroo://',
    webAddress: buildEnv('LINKS_DELIVEROO'),
  },
  {
    typeKey: 'UberEats',
    key: 'UberEats',
    hoursKey: 'ubereats',
    label: 'serviceTypeSelect.uberEatsLabel',
    description: 'serviceTypeSelect.uberEatsDesc',
    aggregatorName: 'Uber',
    buttonText: 'serviceTypeSelect.uberEatsButton',
    appScheme: 'ubereats://',
    webAddress: buildEnv('LINKS_UBER_EATS'),
  },
];
