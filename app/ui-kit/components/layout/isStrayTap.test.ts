import type { GestureResponderEvent } from 'react-native';

import { isStrayTap } from '#/ui-kit/components/layout/isStrayTap';

const remove = {};
const next = {};

// Each test begins long after the last one.
let begin = 0;
beforeEach(() => void (begin += 10_000));

/** A tap as phones report it. */
const tap = (button: object, time: number, pageX = 100, details = {}) =>
  isStrayTap({
    currentTarget: button,
    nativeEvent: { pageX, pageY: 50, timestamp: begin + time, ...details },
  } as GestureResponderEvent);

test.each([
  ['the same button', remove, 150, 100, false],
  ['a button that has moved there', next, 150, 110, true],
  ['a button elsewhere', next, 150, 120, false],
  ['a button that has been there for long', next, 300, 100, false],
])('a second tap that meets %s', (_, button, time, x, isStray) => {
  tap(remove, 0);
  expect(tap(button, time, x)).toBe(isStray);
});

test('further taps are stray, too, until the finger rests or is back on its button', () => {
  tap(remove, 0);
  expect([200, 400].map((time) => tap(next, time))).toEqual([true, true]);
  expect(tap(remove, 600)).toBe(false);
  expect(tap(next, 900)).toBe(false);
});

test.each([
  ['at no place', 0, {}],
  ['in Safari', 100, { detail: 0 }],
])('keys and screen readers always count, %s', (_, x, details) => {
  tap(remove, 0, x);
  expect(tap(next, 10, x, details)).toBe(false);
});
