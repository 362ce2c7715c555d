import type { GestureResponderEvent } from 'react-native';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { Button, type ButtonProps } from '#/ui-kit/components/buttons/Button';

type Props = ButtonProps & {
  /** The press's name in analytics; without a name it isn't reported. */
  name?: string;
  /** Reports the press as a "button_click" event with this name. */
  useLegacyTracking?: boolean;
};

/** The kit's button, which reports a press to analytics before it calls `onPress`. */
export function TrackedButton({ name = '', useLegacyTracking = false, onPress, ...button }: Props) {
  const { trackButtonClick, trackEvent } = useEventTracker();

  function press(event: GestureResponderEvent) {
    if (useLegacyTracking) trackButtonClick(name);
    else if (name) trackEvent(name);
    onPress?.(event);
  }

  return <Button {...button} onPress={press} />;
}
