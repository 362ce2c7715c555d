import { useState } from 'react';
import type { ComponentProps } from 'react';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { VexaDeliveryActions } from '#/core/analytics/vocabularies';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { DeliveryEstimationCard } from '#/ordering/delivery/DeliveryEstimationCard';
import { VexaDeliveryModal } from '#/ordering/delivery/VexaDeliveryModal';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';
import { getQuoteAvailability } from '#/restaurants/deliveryQuote/getQuoteAvailability';
import { useDeliveryQuote } from '#/restaurants/deliveryQuote/useDeliveryQuote';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';

type Props = Pick<
  ComponentProps<typeof DeliveryEstimationCard>,
  'noDriverAvailable' | 'checkoutSection' | 'deliveryPartner' | 'showDeliveryPartnerLogo'
>;

/** Where the order goes and when it comes, and the ways to another address and to pick-up. */
export function DeliveryEstimation(card: Props) {
  const { isOpen } = useServiceTypeHours(SERVICE_TYPE.DELIVERY);
  const { basketHasItems } = useBasket();
  const { selectedCustomerAddress, deliveryTime } = useFindDeliveryAddressAndStore();
  const outlook = useFindRestaurantStore(getQuoteAvailability);
  const { getQuote } = useDeliveryQuote();
  const restaurant = useActiveRestaurantAdapter();
  const { deliveryAddress } = useTabOrderNavigate();
  const { trackEvent } = useEventTracker();
  const [change, setChange] = useState<'address' | 'pickUp'>();

  function changeAddress() {
    trackEvent(events.changeRestaurant, { actionName: VexaDeliveryActions.restaurantChange });
    // With a first address the basket can stay, if the same restaurant delivers there.
    if (basketHasItems && selectedCustomerAddress) setChange('address');
    // The order's address stays: the customer may come back without another one.
    else deliveryAddress();
  }

  const changeToPickUp = () => setChange('pickUp');

  function askAgain() {
    if (isChosen(restaurant)) void getQuote(restaurant, getOrderDestination().address);
  }

  return (
    <>
      {selectedCustomerAddress ? (
        <DeliveryEstimationCard
          {...card}
          deliveryAddress={selectedCustomerAddress.summaryline}
          deliveryTime={deliveryTime ?? localizeString('deliveryAddress.statusUpdating')}
          disableDeliveryTime={outlook === 'refused'}
          onRetryDeliveryTime={outlook === 'unknown' ? askAgain : undefined}
          restaurantStatus={isOpen}
          onDeliveryAddressChange={changeAddress}
          onDeliveryPickUpChange={changeToPickUp}
          onRestaurantClose={changeToPickUp}
        />
      ) : (
        // A link can open the menu of a delivery that goes nowhere yet.
        <BaseLink
          type="medium"
          linkText={localizeString('CategorisedMenu.deliveryAddressMissing')}
          onPress={changeAddress}
        />
      )}
      {change ? (
        <VexaDeliveryModal
          errorType="changeToPickUp"
          changeRestaurantAddress={change === 'address'}
          restaurantStatus={isOpen}
          onCloseModal={() => setChange(undefined)}
        />
      ) : null}
    </>
  );
}
