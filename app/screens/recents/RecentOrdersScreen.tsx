import { useLastShown } from '#/core/hooks/useLastShown';
import { useUntilClosed } from '#/core/hooks/useUntilClosed';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { CreateAddressProvider } from '#/ordering/CreateAddressProvider';
import { VexaDeliveryContactSupportModal } from '#/screens/recents/delivery/contact/VexaDeliveryContactSupportModal';
import { LoggedOutScreen } from '#/screens/recents/LoggedOutScreen';
import { MemberOrders } from '#/screens/recents/MemberOrders';
import { SaveAddressModal } from '#/screens/recents/saveAddress/SaveAddressModal';
import { useSaveAddressPrompt } from '#/screens/recents/saveAddress/useSaveAddressPrompt';

/** The Recents tab: the orders of whoever is signed in. */
export function RecentOrdersScreen({ route }: ScreenProps<ScreenNames.recentOrders>) {
  const { user } = useUser();
  const { address, close } = useSaveAddressPrompt(route.params);
  const shownAddress = useLastShown(address ?? null);
  const isPromptMounted = useUntilClosed(address !== undefined);

  if (!user) return <LoggedOutScreen screenName={ScreenNames.recentOrders} />;
  return (
    <>
      <MemberOrders key={user.externaluserid} />
      <VexaDeliveryContactSupportModal />
      {shownAddress && isPromptMounted ? (
        <CreateAddressProvider>
          <SaveAddressModal
            isVisible={address !== undefined}
            address={shownAddress}
            onClose={close}
          />
        </CreateAddressProvider>
      ) : null}
    </>
  );
}
