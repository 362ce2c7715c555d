import { useConfig } from '#/core/config/ConfigProvider';
import { lazyScreen } from '#/navigation/lazyScreen';
import type { ScreenProps } from '#/navigation/routeParams';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

const OrderMenuScreen = lazyScreen(
  async () => (await import('#/screens/menu/list/OrderMenuScreen')).OrderMenuScreen,
);

const CategorisedMenuScreen = RoutePlaceholder;

/** The menu in the design that is in use. */
export function MenuScreen(props: ScreenProps<'menu'>) {
  const { allowMenuV2 } = useConfig();
  return allowMenuV2 ? <CategorisedMenuScreen /> : <OrderMenuScreen {...props} />;
}
