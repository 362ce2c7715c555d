import { Badge } from '#/ui-kit/components/drawings/Badge';

type Props = { highlightBadge: boolean; badgeText: string };

/** What became of an order that went wrong, and where its money is. */
export function OrderStateBadge({ highlightBadge, badgeText }: Props) {
  return <Badge text={badgeText} highlight={highlightBadge} />;
}
