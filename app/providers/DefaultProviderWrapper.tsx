import type { ComponentType, PropsWithChildren, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { EventTrackingProvider } from '#/core/analytics/EventTrackingProvider';
import { ConfigProvider } from '#/core/config/ConfigProvider';
import { MemberProvider } from '#/core/member/MemberProvider';
import { UserProvider } from '#/core/member/UserProvider';
import { store } from '#/core/store/store';
import { useOrderTypeAdapter } from '#/restaurants/useOrderType';
import { CustomThemeProvider } from '#/ui-kit/theme/ThemeProvider';
import { DefaultTheme } from '#/ui-kit/theme/theme';

/** One component that draws its children inside all providers, the first outermost. */
export function ComposeProviders(...providers: ComponentType<PropsWithChildren>[]) {
  return function ComposedProviders({ children }: PropsWithChildren) {
    return providers.reduceRight<ReactNode>(
      (inner, EachProvider) => <EachProvider>{inner}</EachProvider>,
      children,
    );
  };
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

/** Everything that the screens share. Each provider reads only from those above it. */
export const DefaultProviderWrapper = ComposeProviders(
  SafeAreaProvider,
  CustomThemeProviderWithTheme,
  ProviderWithStore,
  ConfigProvider,
  UserProvider,
  EventTrackingProviderWithOrderType,
  MemberProvider,
);
