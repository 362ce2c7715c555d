import { type ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { DisruptiveItemSlide } from '#/screens/menu/disruptive/DisruptiveItemSlide';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { items: (ComponentProps<typeof DisruptiveItemSlide> & { key: string })[] };

export const testIds = { scrollView: 'DisruptiveItemSlider:ScrollView' } as const;

/** Disruptive items side by side, with those that are sold now first. */
export function DisruptiveItemSlider({ items }: Props) {
  const sorted = [...items].sort((a, b) => Number(a.disabled) - Number(b.disabled));
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.cards}
      testID={testIds.scrollView}
    >
      {sorted.map(({ key, ...item }) => (
        <DisruptiveItemSlide key={key} {...item} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cards: { gap: spacing.medium, padding: spacing.medium },
});
