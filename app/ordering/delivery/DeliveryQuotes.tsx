import { localizeString } from '#/core/texts/localizeString';
import { DeliveryLine } from '#/ordering/delivery/DeliveryLine';

export type DeliveryQuotesProps = {
  /** Ready to show. */
  deliveryTime?: string;
  /** No driver is free, so there is no time to show. */
  disableDeliveryTime?: boolean;
  /** Replaces the usual text for when no driver is free. */
  noDriverAvailable?: string;
  onDeliveryPickUpChange?: () => void;
  /** Given while nobody knows the time, to ask for it again. */
  onRetryDeliveryTime?: () => void;
};

/** When a delivery comes, or why there is no time to show. */
export function DeliveryQuotes({
  deliveryTime,
  disableDeliveryTime = false,
  noDriverAvailable,
  onDeliveryPickUpChange,
  onRetryDeliveryTime,
}: DeliveryQuotesProps) {
  if (disableDeliveryTime) {
    return (
      <DeliveryLine
        icon="newTime"
        isProblem
        onChange={onDeliveryPickUpChange}
        changeLabel={localizeString('CategorisedMenu.changeOrderType')}
        changeTestID="DeliveryQuotes:onDeliveryPickUpChangeButton"
      >
        {noDriverAvailable || localizeString('deliveryAddress.driverUnavailable')}
      </DeliveryLine>
    );
  }
  if (onRetryDeliveryTime) {
    return (
      <DeliveryLine
        icon="newTime"
        isProblem
        onChange={onRetryDeliveryTime}
        changeText={localizeString('global.tryAgain')}
      >
        {localizeString('deliveryAddress.timeUnknown')}
      </DeliveryLine>
    );
  }
  return (
    <DeliveryLine icon="newTime" label={localizeString('deliveryAddress.deliveryIn')}>
      {deliveryTime}
    </DeliveryLine>
  );
}
