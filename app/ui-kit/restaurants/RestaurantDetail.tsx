import { StyleSheet, View } from 'react-native';

import { Aggregators, type AggregatorsProps } from '#/ui-kit/restaurants/Aggregators';
import { Facilities, type FacilitiesProps } from '#/ui-kit/restaurants/Facilities';
import {
  OpeningHoursDetail,
  type OpeningHoursDetailProps,
} from '#/ui-kit/restaurants/OpeningHoursDetail';
import type { OpeningHoursSingleProps } from '#/ui-kit/restaurants/OpeningHoursSingle';
import { testIds } from '#/ui-kit/restaurants/restaurantTestIds';
import { spacing } from '#/ui-kit/theme/theme';

/** Includes the props of all sections. */
export type RestaurantDetailProps = Omit<
  OpeningHoursDetailProps & FacilitiesProps & AggregatorsProps,
  'details'
> & {
  openingtimes?: (OpeningHoursSingleProps & { invalid?: boolean })[];
  facilities?: FacilitiesProps['details'];
  aggregators?: AggregatorsProps['details'];
};

/** A restaurant's opening hours, facilities and aggregators. */
export function RestaurantDetail(props: RestaurantDetailProps) {
  const { openingtimes, facilities, aggregators } = props;
  return (
    <View style={styles.column} testID={testIds.restaurantCardView}>
      {openingtimes?.length ? (
        <OpeningHoursDetail
          showOpeningHoursLabel={false}
          details={openingtimes.filter(({ invalid }) => !invalid)}
          {...props}
        />
      ) : null}
      {facilities?.length ? <Facilities showIcon={false} details={facilities} {...props} /> : null}
      {aggregators?.length ? <Aggregators details={aggregators} {...props} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: spacing.medium, marginTop: spacing.medium },
});
