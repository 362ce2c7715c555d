import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { SliderInput, type SliderInputProps } from '#/ui-kit/components/inputs/SliderInput';
import { Text } from '#/ui-kit/components/texts/Text';

export const testIds = {
  SliderContents: 'View:SliderContents',
} as const;

type Props = Omit<SliderInputProps, 'describeValue'> & {
  unitText?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A slider for a distance, with labels at both ends and in the middle. */
export function DistanceSlider({ unitText = 'mi', containerStyle, ...slider }: Props) {
  const labels = labelValues(slider.minimumValue, slider.maximumValue);
  return (
    <View style={[styles.container, containerStyle]}>
      <SliderInput
        accessibilityLabel={localizeString('findARestaurant.distance')}
        {...slider}
        describeValue={(value) => `${Math.round(value * 10) / 10}${unitText}`}
      />
      {labels && (
        <View style={styles.labels} testID={testIds.SliderContents}>
          {labels.map((value, index) => (
            <Text key={index} type="small">{`${value}${unitText}`}</Text>
          ))}
        </View>
      )}
    </View>
  );
}

/** The labels; undefined if an end is missing, or if the minimum isn't below the maximum. */
function labelValues(minimum?: number, maximum?: number) {
  if (minimum == null || maximum == null || minimum >= maximum) return undefined;
  const lowest = Math.floor(minimum);
  return [lowest, (lowest + maximum) / 2, maximum];
}

const styles = StyleSheet.create({
  container: { width: '100%' },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
});
