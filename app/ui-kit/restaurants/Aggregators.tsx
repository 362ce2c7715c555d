import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import {
  AggregatorDetail,
  type AggregatorDetailProps,
} from '#/ui-kit/restaurants/AggregatorDetail';
import { DetailSection } from '#/ui-kit/restaurants/DetailSection';

export type AggregatorsProps = AggregatorDetailProps & {
  aggregatorsLabel?: string;
  showIcon?: boolean;
};

export const testIds = {
  aggregatorDetails: 'View:aggregatorDetails',
  aggregatorDetailIcon: 'Icon:aggregatorDetailIcon',
} as const;

/** The aggregators that deliver from a restaurant. */
export function Aggregators({ aggregatorsLabel, showIcon = false, ...partners }: AggregatorsProps) {
  return (
    <DetailSection
      icon={showIcon ? <Icon name="bicycle" testID={testIds.aggregatorDetailIcon} /> : null}
      title={aggregatorsLabel}
    >
      <View style={styles.logos} testID={testIds.aggregatorDetails}>
        <AggregatorDetail {...partners} />
      </View>
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  logos: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
