import { ExpandingCard } from '#/ui-kit/components/cards/ExpandingCard';
import {
  RestaurantDetail,
  type RestaurantDetailProps,
} from '#/ui-kit/restaurants/RestaurantDetail';
import {
  RestaurantHeader,
  type RestaurantHeaderProps,
} from '#/ui-kit/restaurants/RestaurantHeader';
import {
  RestaurantSummary,
  type RestaurantSummaryProps,
} from '#/ui-kit/restaurants/RestaurantSummary';

type RestaurantCardProps = RestaurantHeaderProps &
  RestaurantSummaryProps &
  RestaurantDetailProps & {
    refid?: string;
    /** Called with whether the card was open before the press. */
    onPress?: (wasExpanded: boolean, refid?: string) => void;
    showShadow?: boolean;
    testID?: string;
  };

/** A restaurant in a list, which opens to show its details. */
export function RestaurantCard({
  refid,
  onPress,
  showShadow,
  testID,
  ...restaurant
}: RestaurantCardProps) {
  return (
    <ExpandingCard
      header={<RestaurantHeader {...restaurant} />}
      collapsed={<RestaurantSummary {...restaurant} />}
      showCollapsedContentWhenExpanded
      iconSize={24}
      showShadow={showShadow}
      onCardPress={(wasExpanded) => onPress?.(wasExpanded, refid)}
      testID={testID}
    >
      <RestaurantDetail {...restaurant} />
    </ExpandingCard>
  );
}
