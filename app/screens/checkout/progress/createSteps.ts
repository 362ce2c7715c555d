import { EnvUtils } from '#/core/config/EnvUtils';
import type { SettingPath } from '#/core/config/settingPaths';

export type CheckoutType = 'collect' | 'delivery';

export type CheckoutProgressStep = {
  titleKey: string;
  durationInMilliseconds: number;
};

/** No step goes by faster than it can be read. */
export const SHORTEST_STEP = 2000;

export const SUCCESS_TIME = 1000;

const stepTables: Record<CheckoutType, { durationSetting: SettingPath; titleKeys: string[] }> = {
  collect: {
    durationSetting: 'orderStatus.collectCheckoutAverageDurationSeconds',
    titleKeys: [
      'checkout.progressBarStep1',
      'checkout.progressBarStep2',
      'checkout.progressBarStep3',
      'checkout.progressBarStep4',
    ],
  },
  delivery: {
    durationSetting: 'orderStatus.deliveryCheckoutAverageDurationSeconds',
    titleKeys: [
      'checkoutVexaDelivery.progressBarStep1',
      'checkoutVexaDelivery.progressBarStep2',
      'checkoutVexaDelivery.progressBarStep3',
      'checkoutVexaDelivery.progressBarStep4',
      'checkoutVexaDelivery.progressBarStep5',
    ],
  },
};

/** What the customer is told while an order is made, spread over the time that it usually takes. */
export function createSteps(type: CheckoutType): CheckoutProgressStep[] {
  const { durationSetting, titleKeys } = stepTables[type];
  const seconds = parseInt(String(EnvUtils.getEnvParam(durationSetting)), 10) || 0;
  const durationInMilliseconds = Math.max(
    SHORTEST_STEP,
    Math.floor(seconds / titleKeys.length) * 1000,
  );
  return titleKeys.map((titleKey) => ({ titleKey, durationInMilliseconds }));
}
