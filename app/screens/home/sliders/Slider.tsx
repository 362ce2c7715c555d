import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { SliderCard } from '#/screens/home/sliders/SliderCard';
import type { SliderStyleProps } from '#/screens/home/sliders/SliderCard';
import type { SliderItem } from '#/screens/home/sliders/sliderItem';
import { colors } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<
  SliderStyleProps & {
    sliderItems: SliderItem[];
    onItemPress: (item: SliderItem) => void;
  }
>;

/** A row of cards to look through sideways, under the section's header. */
export function Slider({
  sliderItems,
  onItemPress,
  children,
  textPosition = 'bottom',
  screenRatio,
}: Props) {
  return (
    <View style={styles.container}>
      {children}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {sliderItems.map((item, position) => (
          <SliderCard
            // Two cards may be the same.
            key={position}
            item={item}
            onItemPress={onItemPress}
            textPosition={textPosition}
            screenRatio={screenRatio}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { backgroundColor: colors.white },
  row: { paddingHorizontal: 5 },
});
