import { CheckinDriveThruCard } from '#/ui-kit/orders/liveOrder/CheckinDriveThruCard';
import {
  LiveOrderCheckinCard,
  type LiveOrderCheckinCardProps,
} from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';
import { testIds } from '#/ui-kit/orders/liveOrder/testIds';

/** A live order to collect at the drive-thru. */
export function LiveOrderCheckinDriveThruCard(props: LiveOrderCheckinCardProps) {
  const checkInCard = (
    <CheckinDriveThruCard
      isUserInCheckInRadius={props.isUserInCheckInRadius}
      title={props.title}
      description={props.description}
      orderNumber={props.orderNumber}
      testID={testIds.LiveOrderCheckinDriveThruCardTestId}
    />
  );
  return <LiveOrderCheckinCard hideOrderNumberElement {...props} checkInCard={checkInCard} />;
}
