import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { getAggregatorImage, type AggregatorName } from '#/ui-kit/components/texts/DictionaryUtils';

type Props = { name: AggregatorName; size: number };

/** The logo of an aggregator. Screen readers skip it, as the name is beside it. */
export function AggregatorLogo({ name, size }: Props) {
  return (
    <PlatformImage
      alt=""
      source={getAggregatorImage[name]}
      contentFit="contain"
      style={{ width: size, height: size }}
    />
  );
}
