import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { FacilityPicture } from '#/screens/menu/categorised/information/FacilityPicture';
import type { RestaurantFacility } from '#/screens/menu/categorised/information/FacilityPicture';
import { InformationBlock } from '#/screens/menu/categorised/information/InformationBlock';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { facilities: RestaurantFacility[] };

/** What the restaurant has to offer beside its food. */
export function RestaurantFacilities({ facilities }: Props) {
  return (
    <InformationBlock
      label={localizeString('CategorisedMenu.restaurantFacilities')}
      hasRule={false}
    >
      <View style={styles.grid}>
        {facilities.map((facility) => (
          <View key={facility.name} style={styles.cell}>
            <FacilityPicture {...facility} />
            <Text type="medium" style={styles.name}>
              {facility.name}
            </Text>
          </View>
        ))}
      </View>
    </InformationBlock>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.small },
  cell: {
    width: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xSmall,
    paddingRight: spacing.xSmall,
  },
  name: { flexShrink: 1 },
});
