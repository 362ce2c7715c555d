import { Animated } from 'react-native';

import { stripMovement } from '#/screens/home/header/YourPlaceOrOursHeader';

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
