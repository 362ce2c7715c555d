import { useConfig } from '#/core/config/ConfigProvider';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { OrderDisplay } from '#/screens/home/order/OrderDisplay';
import { VariationType } from '#/screens/home/order/useReorderPress';

/** The last collected order, to be made once more. */
export function ReOrderSection() {
  const { enableHomeReorder } = useConfig();
  const { getRecentOrder } = useRecentOrders();
  const lastOrder = enableHomeReorder ? getRecentOrder() : null;
  if (!lastOrder) return null;
  return <OrderDisplay reOrderData={lastOrder} variationKey={VariationType.NavigateToMenu} />;
}
