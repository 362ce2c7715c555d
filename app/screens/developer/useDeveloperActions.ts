import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useBasket } from '#/basket/useBasket';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { useConfig } from '#/core/config/ConfigProvider';
import { useRavelin } from '#/core/device/useRavelin';
import { logError } from '#/core/logging/logger';
import { switchCountryCode } from '#/core/market/switchCountryCode';
import { useOtpSkipCounterStore } from '#/core/member/phone/otpSkipCounterStore';
import { useUser } from '#/core/member/UserProvider';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { ForceCrashModule } from '#/core/platform/app/crashTest';
import { restartApp } from '#/core/platform/app/restartApp';
import { ScreenNames } from '#/core/ScreenNames';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';
import { clearOnboardingComplete } from '#/navigation/onboardingFlag';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useTabs } from '#/navigation/tabs/useTabs';
import type { CardSelectionResult } from '#/payments/paymentTypes';
import { useAlert } from '#/providers/AlertProvider';
import { sampleReward } from '#/screens/developer/sampleReward';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

type Action = {
  text: string;
  onPress: () => void;
  /** By default, the action shows everywhere but in production. */
  isShown?: boolean;
  testID?: string;
};

/** A saved card's token pays and its address is private, so neither is written anywhere. */
function logCardSelection(result: CardSelectionResult) {
  const { cardScheme, cardLastFour } = result.type === 'saved-card' ? result.savedCard : {};
  console.log('Card selection screen result', { type: result.type, cardScheme, cardLastFour });
}

const playArcade = (reward?: typeof sampleReward) =>
  resetTabs(ScreenNames.tabOffers, [{ name: ScreenNames.arcadeVideo, params: { reward } }]);

/** What a tester can do to the running app; in production next to nothing. */
export function useDeveloperActions(): Action[] {
  const navigation = useNavigation();
  const config = useConfig();
  const countryCode = useAppConfigurationStore((state) => state.appConfigurations.countryCode);
  const { user } = useUser();
  const { emptyBasket } = useBasket();
  const { setTabIndicator } = useTabs();
  const { displayAlert } = useAlert();
  const { trackFingerprint, getDeviceId } = useRavelin();
  const [deviceId, setDeviceId] = useState('');
  const clearQrCode = useQrCodeStore((state) => state.clear);
  const otpSkips = useOtpSkipCounterStore();

  const isTested = !config.isProd;
  const hasFraudDetection = isTested && config.enableFraudDetection;

  async function restartWithOnboarding() {
    await clearOnboardingComplete();
    displayAlert(ALERT_TYPE.ERROR, {
      header: 'Restart App',
      message: 'Restart app for onboarding change to take effect',
      onCloseCallback: restartApp,
    });
  }

  async function sendFingerprint(userId?: string) {
    if (!user) return;
    await trackFingerprint(userId);
    console.log('Ravelin response');
  }

  async function showDeviceId() {
    const id = await getDeviceId();
    console.log('Ravelin device ID', id);
    setDeviceId(id ?? '');
  }

  const actions: Action[] = [
    {
      text: 'Feature flag override',
      isShown: true,
      onPress: () => navigation.navigate(ScreenNames.developerFeatureFlags),
      testID: 'Button:developerFeatureFlags',
    },
    {
      text: 'Component catalogue',
      isShown: buildEnv('USE_COMPONENT_CATALOGUE') === 'true',
      onPress: () => navigation.navigate(ScreenNames.componentCatalogue),
    },
    { text: 'Force crash', onPress: ForceCrashModule.crash, testID: 'Button:forceCrash' },
    { text: 'Clear Basket', onPress: emptyBasket, testID: 'Button:clearBasket' },
    {
      text: 'View Component Playground',
      onPress: () => navigation.navigate(ScreenNames.playground),
      testID: 'Button:playground',
    },
    {
      text: `Switch Country Code: ${countryCode}`,
      onPress: () => void switchCountryCode(countryCode === 'GB' ? 'IE' : 'GB').catch(logError),
      testID: 'Button:addOtpSkip',
    },
    {
      text: 'Not onboarded',
      onPress: () => void restartWithOnboarding().catch(logError),
      testID: 'Button:notOnboarded',
    },
    {
      text: 'Go to card selection screen',
      onPress: () =>
        navigation.navigate(ScreenNames.checkoutStack, {
          screen: ScreenNames.paymentCardSelection,
          params: { onComplete: logCardSelection },
        }),
      testID: 'Button:vexaDeliveryCheckout',
    },
    {
      text: 'Set indicator',
      onPress: () => setTabIndicator(ScreenNames.tabRecents, 4),
      testID: 'Button:setTabIndicator',
    },
    {
      text: 'Clear indicator',
      onPress: () => setTabIndicator(ScreenNames.tabRecents, null),
      testID: 'Button:clearTabIndicator',
    },
    {
      text: 'New loyalty',
      isShown: isTested && (config.isLoyaltyAvailable || config.isOffersAvailable),
      onPress: () => resetTabs(ScreenNames.tabOffers),
      testID: 'Button:newLoyalty',
    },
    {
      text: 'Delivery order placed',
      onPress: () => navigation.navigate(ScreenNames.home),
      testID: 'Button:deliveryOrderPlaced',
    },
    {
      text: 'Clear delivery order',
      onPress: () => navigation.navigate(ScreenNames.home),
      testID: 'Button:clearDeliveryOrder',
    },
    {
      text: 'Network',
      onPress: () => navigation.navigate(ScreenNames.developerNetwork),
      testID: 'Button:developerNetwork',
    },
    {
      text: 'Branch sharing generation',
      onPress: () => navigation.navigate(ScreenNames.developerBranchSharing),
      testID: 'Button:developerBranchSharing',
    },
    {
      text: 'Open create address',
      onPress: () => navigation.navigate(ScreenNames.createAddressStack),
      testID: 'Button:openCreateAddress',
    },
    {
      text: 'Ravelin fingerprint with user ID',
      isShown: hasFraudDetection,
      onPress: () => void sendFingerprint(user?.externaluserid),
      testID: 'Button:ravelinFingerPrintWithUserID',
    },
    {
      text: 'Ravelin fingerprint',
      isShown: hasFraudDetection,
      onPress: () => void sendFingerprint(),
      testID: 'Button:ravelinFingerPrint',
    },
    {
      text: `Ravelin device ID: ${deviceId}`,
      isShown: hasFraudDetection,
      onPress: () => void showDeviceId(),
      testID: 'Button:ravelinDeviceId',
    },
    {
      text: 'Loyalty video - WIN',
      onPress: () => playArcade(sampleReward),
      testID: 'Button:arcadeVideoWin',
    },
    {
      text: 'Loyalty video - LOSE',
      onPress: () => playArcade(),
      testID: 'Button:arcadeVideoLose',
    },
    { text: 'CLEAR QR CODE DATA', onPress: clearQrCode, testID: 'Button:clearQrCodeData' },
    { text: 'Clear OTP Skips', onPress: otpSkips.clear, testID: 'Button:clearOtpSkips' },
    {
      text: `Add OTP Skip Count: ${otpSkips.numberOfSkips}/${config.otpSkipsAllowed}`,
      onPress: otpSkips.increment,
      testID: 'Button:addOtpSkip',
    },
  ];
  return actions.filter(({ isShown = isTested }) => isShown);
}
