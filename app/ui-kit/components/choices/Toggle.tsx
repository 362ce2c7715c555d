import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { ToggleItem, type ToggleOption } from '#/ui-kit/components/choices/ToggleItem';
import { borderRadius, colors } from '#/ui-kit/theme/theme';

type Props<Value> = {
  options: readonly [ToggleOption<Value>, ToggleOption<Value>];
  value: Value;
  onChange: (value: Value) => void;
};

/** A switch between two options, with a knob that slides to the chosen one. */
export function Toggle<Value>({ options, value, onChange }: Props<Value>) {
  const [first, second] = options;
  const isFirst = value === first.value;

  const [firstWidth, setFirstWidth] = useState(0);
  const [secondWidth, setSecondWidth] = useState(0);
  const width = isFirst ? firstWidth : secondWidth;
  const offset = isFirst ? 4 : firstWidth + 12;

  return (
    <View accessibilityRole="radiogroup" style={styles.track}>
      <Animated.View
        style={[styles.knob, slide.knob, { width, transform: [{ translateX: offset }] }]}
      />
      <ToggleItem
        option={first}
        isSelected={isFirst}
        onChange={onChange}
        isFirst
        onLayout={({ nativeEvent }) => setFirstWidth(nativeEvent.layout.width)}
      />
      <ToggleItem
        option={second}
        isSelected={value === second.value}
        onChange={onChange}
        onLayout={({ nativeEvent }) => setSecondWidth(nativeEvent.layout.width)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: 3,
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.black,
    borderRadius: borderRadius.xxl,
  },
  knob: {
    position: 'absolute',
    left: 0,
    // As high as the labels, which grow with the phone's text size.
    top: 3,
    bottom: 3,
    backgroundColor: colors.secondary,
    borderRadius: borderRadius.xxl,
  },
});

const slide = css.create({
  knob: {
    transitionProperty: ['width', 'transform'],
    transitionDuration: 200,
    transitionTimingFunction: 'ease-in-out',
  },
});
