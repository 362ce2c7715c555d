import { StyleSheet, View } from 'react-native';

import type { FacilityInfo } from '#/restaurants/facilities';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { DetailSection } from '#/ui-kit/restaurants/DetailSection';
import { spacing } from '#/ui-kit/theme/theme';

export type FacilitiesProps = {
  details?: (FacilityInfo | null | undefined)[] | null;
  facilitiesLabel?: string;
  showIcon?: boolean;
};

/** A restaurant's facilities. */
export function Facilities({
  details,
  facilitiesLabel = 'restaurant facilities',
  showIcon = true,
}: FacilitiesProps) {
  return (
    <DetailSection icon={showIcon ? <Icon name="information" /> : null} title={facilitiesLabel}>
      <View style={styles.grid}>
        <FacilitiesDetail details={details} />
      </View>
    </DetailSection>
  );
}

/** The facilities in a grid with two columns. */
export function FacilitiesDetail({ details }: Pick<FacilitiesProps, 'details'>) {
  const known = details?.filter((facility) => facility != null);
  return known?.map(({ icon, description }) => (
    <View key={description} style={styles.cell}>
      <Icon name={icon} />
      <Text type="small" numberOfLines={1} ellipsizeMode="tail" style={styles.description}>
        {description}
      </Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: spacing.xSmall,
  },
  cell: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 4, paddingRight: 4 },
  description: { flexShrink: 1 },
});
