import type { ComponentType } from 'react';

import {
  LiveOrderCheckinCard,
  type LiveOrderCheckinCardProps,
} from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';

type Props = LiveOrderCheckinCardProps & {
  /** Asks for the table number and checks in with it. */
  checkInCardComponent: ComponentType<LiveOrderCheckinCardProps>;
};

/** A live order that is brought to the customer's table. */
export function LiveOrderCheckinTableServiceCard({
  checkInCardComponent: CheckInCard,
  ...props
}: Props) {
  return <LiveOrderCheckinCard {...props} checkInCard={<CheckInCard {...props} />} />;
}
