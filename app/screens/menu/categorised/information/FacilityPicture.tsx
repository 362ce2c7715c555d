import { StyleSheet } from 'react-native';

import { getProductImagePath } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { mapFacility } from '#/restaurants/facilities';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { colors } from '#/ui-kit/theme/theme';

export type RestaurantFacility = NonNullable<RestaurantRecord['facilities']>[number];

/** The picture of a facility, else the app's own drawing of it. */
export function FacilityPicture({ name, imagePath }: RestaurantFacility) {
  if (imagePath) {
    return (
      <PlatformImage
        alt=""
        source={getProductImagePath(imagePath, styles.picture.height)}
        tintColor={colors.black}
        contentFit="contain"
        style={styles.picture}
      />
    );
  }
  const facility = mapFacility(name);
  return facility ? (
    <Icon name={facility.icon} size={styles.picture.width} colorName="black" />
  ) : null;
}

const styles = StyleSheet.create({ picture: { width: 19, height: 17 } });
