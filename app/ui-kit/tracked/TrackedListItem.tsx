import type { ComponentProps } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { toSnakeCase } from '#/core/texts/changeCase';
import { ListItem } from '#/ui-kit/components/cards/ListItem';

/** The kit's menu row, which reports a press to analytics before it calls `onPress`. */
export function TrackedListItem({ onPress, ...row }: ComponentProps<typeof ListItem>) {
  const { trackButtonClick } = useEventTracker();

  function press() {
    trackButtonClick(toSnakeCase(row.text ?? ''));
    onPress?.();
  }

  return <ListItem {...row} onPress={press} />;
}
