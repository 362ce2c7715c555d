import type { PropsWithChildren } from 'react';
import { Dimensions } from 'react-native';
import { Provider } from 'react-redux';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import type { Metrics } from 'react-native-safe-area-context';

import { BasketProvider } from '#/basket/service/BasketProvider';
import { EventTrackingProvider } from '#/core/analytics/EventTrackingProvider';
import { ConfigProvider } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { logger } from '#/core/logging/logger';
import { MemberProvider } from '#/core/member/MemberProvider';
import { UserProvider } from '#/core/member/UserProvider';
import { DiscountsProvider } from '#/discounts/DiscountsProvider';
import { QrCodeProvider } from '#/loyalty/QrCodeProvider';
import { OrderInDoubtProvider } from '#/ordering/inDoubt/OrderInDoubtProvider';
import { RecentOrdersProvider } from '#/orders/recent/RecentOrdersProvider';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import { GooglePayProvider } from '#/payments/GooglePayProvider';
import { PaymentClientProvider } from '#/payments/PaymentClientProvider';
import { PromotionsClientProvider } from '#/promotions/PromotionsClientProvider';
import { PromotionsProvider } from '#/promotions/PromotionsProvider';
import { AlertProvider } from '#/providers/AlertProvider';
import { AppReadyProvider } from '#/providers/AppReadyProvider';
import { AppStateProvider } from '#/providers/AppStateProvider';
import { AssetProvider } from '#/providers/AssetProvider';
import { ComposeProviders } from '#/providers/ComposeProviders';
import { ContentCardsProvider } from '#/providers/ContentCardsProvider';
import { ErrorBoundary } from '#/providers/ErrorBoundary';
import { InvalidTokenProvider } from '#/providers/InvalidTokenProvider';
import { MessageCentreProvider } from '#/providers/MessageCentreProvider';
import { NetworkConnectionProvider } from '#/providers/NetworkConnectionProvider';
import { PhoneVerificationProvider } from '#/providers/PhoneVerificationProvider';
import { QrModalProvider } from '#/providers/QrModalProvider';
import { RecaptchaProvider } from '#/providers/RecaptchaProvider';
import { UpdateVersion } from '#/providers/UpdateVersion';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { DefaultTheme } from '#/ui-kit/theme/theme';
import { CustomThemeProvider } from '#/ui-kit/theme/ThemeProvider';

/**
 * Estimated sizes for the first drawing in a browser, which measures its window only after that.
 * Without them nothing would be drawn until then.
 */
const guessedMetrics: Metrics = {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

function SafeAreaProviderWithMetrics({ children }: PropsWithChildren) {
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? guessedMetrics}>
      {children}
    </SafeAreaProvider>
  );
}

function CustomThemeProviderWithTheme({ children }: PropsWithChildren) {
  return <CustomThemeProvider theme={DefaultTheme}>{children}</CustomThemeProvider>;
}

function ProviderWithStore({ children }: PropsWithChildren) {
  return <Provider store={store}>{children}</Provider>;
}

function EventTrackingProviderWithOrderType({ children }: PropsWithChildren) {
  const { getOrderTypeEventParams } = useOrderTypeAdapter();
  return (
    <EventTrackingProvider orderTypeParams={getOrderTypeEventParams()}>
      {children}
    </EventTrackingProvider>
  );
}

function PromotionsProviderWithLogger({ children }: PropsWithChildren) {
  return <PromotionsProvider logger={logger}>{children}</PromotionsProvider>;
}

/** The providers around all screens. Each can only read from those above it. */
export const DefaultProviderWrapper = ComposeProviders(
  SafeAreaProviderWithMetrics,
  CustomThemeProviderWithTheme,
  ProviderWithStore,
  ConfigProvider,
  RecaptchaProvider,
  ErrorBoundary,
  UserProvider,
  VexaDeliveryDefaultGraphQLProvider,
  LocationServiceDefaultGraphQLProvider,
  MenuProviderAdapter,
  BasketProvider,
  AppReadyProvider,
  AlertProvider,
  EventTrackingProviderWithOrderType,
  UpdateVersion,
  QrModalProvider,
  NetworkConnectionProvider,
  AssetProvider,
  ContentCardsProvider,
  MessageCentreProvider,
  PromotionsClientProvider,
  PromotionsProviderWithLogger,
  GooglePayProvider,
  DiscountsProvider,
  RecentOrdersProvider,
  OrderInDoubtProvider,
  InvalidTokenProvider,
  MemberProvider,
  QrCodeProvider,
  PhoneVerificationProvider,
  AppStateProvider,
  PaymentClientProvider,
);
