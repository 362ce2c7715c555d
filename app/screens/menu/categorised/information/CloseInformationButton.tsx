import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useGoBack } from '#/navigation/actions/useGoBack';
import { ClosePressable } from '#/ui-kit/components/buttons/ClosePressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';

export const testIds = { cancelButton: 'RestaurantInformation:CancelButton' } as const;

/** Leads from the restaurant's information back to the menu. */
export function CloseInformationButton() {
  const goBack = useGoBack();
  const { trackEvent } = useEventTracker();

  function close() {
    trackEvent(events.linkClicked, { link_name: 'closeRestaurantDetails' });
    goBack();
  }

  return (
    <ClosePressable onPress={close} style={styles.touchArea} testID={testIds.cancelButton}>
      <Icon name="modalClose" size={30} />
    </ClosePressable>
  );
}

const styles = StyleSheet.create({ touchArea: { paddingHorizontal: 15 } });
