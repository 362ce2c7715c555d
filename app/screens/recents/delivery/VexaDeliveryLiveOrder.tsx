import type { ReactNode } from 'react';
import { View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { RecentOrderEntry } from '#/orders/orderRecords';
import { LiveOrderContainer } from '#/ui-kit/orders/liveOrder/LiveOrderContainer';
import { LiveOrderHeader } from '#/ui-kit/orders/liveOrder/LiveOrderHeader';

type Props = {
  webOrderNumber: string;
  order: Pick<RecentOrderEntry, 'webordernumber' | 'order'>;
  /** What was ordered. */
  orderSummary: ReactNode;
};

/** A delivery on its way. */
export function VexaDeliveryLiveOrder({ orderSummary }: Props) {
  return (
    <View>
      <LiveOrderHeader title={localizeString('liveOrder.vexaDeliveryHeader')} />
      <LiveOrderContainer>{orderSummary}</LiveOrderContainer>
    </View>
  );
}
