import { useEffect, useEffectEvent } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { DeliveryCard } from '#/screens/delivery/restaurants/DeliveryCard';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  title: string;
  subtitle: string;
  buttonText: string;
  onChangeToPickup: () => void;
  searchedText: string;
};

export const testIds = { changeToPickUpTestId: 'CannotDeliverCard:ChangeToPickUp' } as const;

/** Says that nothing comes to an address, and offers to pick the order up. */
export function CannotDeliverCard({
  title,
  subtitle,
  buttonText,
  onChangeToPickup,
  searchedText,
}: Props) {
  const { trackEvent } = useEventTracker();

  const track = useEffectEvent(() =>
    trackEvent(events.deliveryUnavailable, {
      actionName: actions.searchAndResultVexaDeliveryActions.deliveryUnavailable,
      deliveryStatus: 'Unavailable',
      postcodeArea: searchedText.split(' ')[0] || undefined,
    }),
  );
  useEffect(() => void track(), []);

  if (!searchedText) return null;
  return (
    <DeliveryCard>
      <Text type="title" textAlign="center" accessibilityRole="header">
        {title}
      </Text>
      <Text type="medium" textAlign="center">
        {subtitle}
      </Text>
      <Button text={buttonText} onPress={onChangeToPickup} testID={testIds.changeToPickUpTestId} />
    </DeliveryCard>
  );
}
