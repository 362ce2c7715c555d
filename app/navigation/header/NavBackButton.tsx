import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useGoBack } from '#/navigation/actions/useGoBack';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';

type Props = {
  canGoBack?: boolean;
  /** Replaces the navigator's own way back. */
  onPress?: () => void;
};

export const testIds = { navBackButton: 'NavBackButton:BackBtnPressable' } as const;

/** The header's back button; hidden when there is nothing to go back to. */
export function NavBackButton({ canGoBack, onPress }: Props) {
  const { trackEvent } = useEventTracker();
  // Only browsers pass an `onPress`, so on phones the button goes back by itself.
  const goBack = useGoBack(onPress);
  if (!canGoBack && !onPress) return null;

  function press() {
    trackEvent(events.back_button);
    goBack();
  }

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString('loyalty.goBack')}
      onPress={press}
      style={styles.touchArea}
      testID={testIds.navBackButton}
    >
      <Icon name="newBack" width={9} height={16} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ touchArea: { padding: 15 } });
