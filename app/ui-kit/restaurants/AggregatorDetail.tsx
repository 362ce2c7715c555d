import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { getAggregatorIconName } from '#/ui-kit/components/texts/DictionaryUtils';

export type AggregatorDetailProps = {
  details?: ({ name?: string } | null | undefined)[] | null;
  /** Called with the aggregator's name. */
  onAggregatorPress?: (name: string) => void;
};

export const testIds = {
  aggregatorButton: 'Pressable:aggregatorButton',
} as const;

/** The logos of a restaurant's aggregators; those without a logo are left out. */
export function AggregatorDetail({ details, onAggregatorPress }: AggregatorDetailProps) {
  return details?.map((partner) => {
    const name = partner?.name;
    const icon = name && getAggregatorIconName(name);
    return icon ? (
      <Pressable
        key={name}
        accessibilityRole="button"
        accessibilityLabel={name}
        onPress={() => onAggregatorPress?.(name)}
        testID={testIds.aggregatorButton}
      >
        <Icon name={icon} size={77} />
      </Pressable>
    ) : null;
  });
}
