import { useConfig } from '#/core/config/ConfigProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import { lazyScreen } from '#/navigation/lazyScreen';
import type { ScreenProps } from '#/navigation/routeParams';

const OrderMenuScreen = lazyScreen(
  async () => (await import('#/screens/menu/list/OrderMenuScreen')).OrderMenuScreen,
);

const CategorisedMenuScreen = lazyScreen(
  async () =>
    (await import('#/screens/menu/categorised/CategorisedMenuScreen')).CategorisedMenuScreen,
);

/** The menu in the design that `allowMenuV2` chooses. */
export function MenuScreen(props: ScreenProps<ScreenNames.menu>) {
  const { allowMenuV2 } = useConfig();
  const Screen = allowMenuV2 ? CategorisedMenuScreen : OrderMenuScreen;
  return <Screen {...props} />;
}
