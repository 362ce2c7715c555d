import { useEffect, useEffectEvent } from 'react';
import { ScrollView, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import type { ShownSection } from '#/ordering/menuSections';
import { useRows } from '#/screens/menu/scrolling/useRows';
import { Button } from '#/ui-kit/components/buttons/Button';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  sections: ShownSection[];
  activeSection: number;
  /** Faded out, the categories stay mounted, but out of reach. */
  buttonsShowing: boolean;
  onButtonPress: (index: number) => void;
};

export const MenuScrollButtonList = 'MenuScrollButtonList';

/** The menu's categories in a row; a press scrolls to one. */
export function MenuScrollButtons({
  sections,
  activeSection,
  buttonsShowing,
  onButtonPress,
}: Props) {
  const categoryIds = sections.map(({ categoryId }) => categoryId);
  const { view, onRowLayout, scrollToRow } = useRows(categoryIds, {
    horizontal: true,
    viewOffset: 100,
  });

  const follow = useEffectEvent(() => {
    if (activeSection < sections.length) scrollToRow(activeSection);
  });
  useEffect(() => follow(), [activeSection]);

  return (
    <Animated.View
      aria-hidden={!buttonsShowing}
      pointerEvents={buttonsShowing ? 'auto' : 'none'}
      // Also keeps the Tab key out of the row itself in browsers; phones ignore `inert`.
      {...{ inert: !buttonsShowing }}
      style={[styles.bar, { opacity: buttonsShowing ? 1 : 0 }]}
    >
      <ScrollView
        ref={view}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.buttons}
        testID={MenuScrollButtonList}
      >
        {sections.map(({ categoryId, title }, index) => (
          <View
            key={categoryId}
            onLayout={(event) => onRowLayout(categoryId, event)}
            style={styles.button}
          >
            <Button
              size="small"
              type={index === activeSection ? 'secondary' : 'tertiary'}
              text={title}
              tabIndex={buttonsShowing ? 0 : -1}
              onPress={() => onButtonPress(index)}
            />
          </View>
        ))}
      </ScrollView>
    </Animated.View>
  );
}

const styles = css.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: colors.white,
    transitionProperty: 'opacity',
    transitionDuration: 200,
  },
  buttons: { paddingVertical: 10, paddingHorizontal: spacing.small },
  button: { paddingHorizontal: 4 },
});
