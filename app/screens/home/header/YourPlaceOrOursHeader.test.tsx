import { act, render, screen } from '@testing-library/react-native';
import { Animated } from 'react-native';

import {
  stripMovement,
  YourPlaceOrOursButtonTestId,
  YourPlaceOrOursHeader,
} from '#/screens/home/header/YourPlaceOrOursHeader';

test.each([
  [250, [-250, 0, 225, 250, 900], [-1000, -500, -50, 0, 0]],
  [0, [0, 1], [-1000, 0]],
  [-40, [0, 1], [-1000, 0]],
])('with the offers %d points below the bar', (startFromY, offsets, positions) => {
  const scrollY = new Animated.Value(0);
  const top = scrollY.interpolate(stripMovement(startFromY)) as unknown as {
    __getValue: () => number;
  };
  const found = offsets.map((offset) => {
    scrollY.setValue(offset);
    return top.__getValue();
  });
  expect(found).toEqual(positions);
});

test('the strip comes each time, also after a live order', async () => {
  const scrollY = new Animated.Value(0);
  const strip = (isHidden: boolean) => (
    <YourPlaceOrOursHeader {...{ scrollY, isHidden }} startFromY={250} onStartOrder={() => {}} />
  );
  const { rerender } = render(strip(false));
  const isShown = () => screen.queryByTestId(YourPlaceOrOursButtonTestId) !== null;
  const shown: boolean[] = [];
  for (const offset of [300, 0, 300]) {
    await act(async () => scrollY.setValue(offset));
    shown.push(isShown());
  }
  for (const isHidden of [true, false]) {
    // A strip that is removed detaches from `scrollY` a moment later.
    await act(async () => rerender(strip(isHidden)));
    shown.push(isShown());
  }
  expect(shown).toEqual([true, false, true, false, true]);
});
