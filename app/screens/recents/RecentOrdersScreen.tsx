import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { LoggedOutScreen } from '#/screens/recents/LoggedOutScreen';
import { MemberOrders } from '#/screens/recents/MemberOrders';

/** The Recents tab: the orders of whoever is signed in. */
export function RecentOrdersScreen(_props: ScreenProps<'orders'>) {
  const { user } = useUser();
  return user ? (
    <MemberOrders key={user.externaluserid} />
  ) : (
    <LoggedOutScreen screenName={ScreenNames.recentOrders} />
  );
}
