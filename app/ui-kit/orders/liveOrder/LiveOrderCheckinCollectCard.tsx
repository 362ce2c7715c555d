import { CheckinButton } from '#/ui-kit/orders/liveOrder/CheckinButton';
import { CheckinCard } from '#/ui-kit/orders/liveOrder/CheckinCard';
import {
  LiveOrderCheckinCard,
  type LiveOrderCheckinCardProps,
} from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';
import { testIds } from '#/ui-kit/orders/liveOrder/testIds';

/** A live order to collect at the counter; the customer checks in with a button. */
export function LiveOrderCheckinCollectCard(props: LiveOrderCheckinCardProps) {
  const checkInCard = (
    <CheckinCard
      isUserInCheckInRadius={props.isUserInCheckInRadius}
      title={props.title}
      description={props.description}
    >
      <CheckinButton
        checkInLabel={props.checkInLabel}
        onCheckIn={props.onCheckIn}
        checkInEnabled={props.checkInEnabled}
        working={props.working}
        testID={testIds.LiveOrderCheckinCollectTestId}
      />
    </CheckinCard>
  );
  return <LiveOrderCheckinCard {...props} checkInCard={checkInCard} />;
}
