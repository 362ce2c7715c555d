import type { ComponentProps } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { toSnakeCase } from '#/core/texts/changeCase';
import { ListItem as KitListItem } from '#/ui-kit/components/cards/ListItem';

/** The kit's menu row, which reports a press to analytics before it calls `onPress`. */
export function ListItem({ onPress, ...row }: ComponentProps<typeof KitListItem>) {
  const { trackButtonClick } = useEventTracker();

  function press() {
    trackButtonClick(toSnakeCase(row.text ?? ''));
    onPress?.();
  }

  return <KitListItem {...row} onPress={press} />;
}
