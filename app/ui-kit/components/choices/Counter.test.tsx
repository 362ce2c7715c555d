import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Counter, testIds, type CounterInputs } from '#/ui-kit/components/choices/Counter';

const plus = () => screen.getByTestId(testIds.increment);
const minus = () => screen.getByTestId(testIds.decrement);
const value = () => screen.getByTestId(testIds.currentValue);

function drawCounter(inputs: CounterInputs) {
  const changes: number[] = [];
  const draw = (more: CounterInputs) => (
    <Counter useIcons onValueChange={(next) => changes.push(next)} {...inputs} {...more} />
  );
  const { rerender } = render(draw({}));
  return { changes, redraw: (more: CounterInputs) => rerender(draw(more)) };
}

test('two presses before the next drawing both count, but never beyond the limit', () => {
  const { changes } = drawCounter({ max: 3 });
  act(() => {
    for (let press = 0; press < 4; press++) fireEvent.press(plus());
  });
  expect(value()).toHaveTextContent('3');
  expect(changes).toEqual([2, 3]);
  expect(plus()).toBeDisabled();
});

test('keeps its number until `initialValue` changes', () => {
  const { redraw } = drawCounter({ initialValue: 2 });
  fireEvent.press(plus());
  redraw({ initialValue: 2, spacing: 2 });
  expect(value()).toHaveTextContent('3');
  redraw({ initialValue: 7 });
  expect(value()).toHaveTextContent('7');
  fireEvent.press(minus());
  expect(value()).toHaveTextContent('6');
});

test('counts down one by one when the limit was lowered below its number', () => {
  const { changes, redraw } = drawCounter({ initialValue: 8 });
  redraw({ initialValue: 8, max: 4 });
  expect(plus()).toBeDisabled();
  fireEvent.press(minus());
  fireEvent.press(minus());
  expect(changes).toEqual([7, 6]);
});

test('shows and counts from `value`, also when the parent refuses a step', () => {
  const { changes, redraw } = drawCounter({ value: 3 });
  fireEvent.press(plus());
  fireEvent.press(plus());
  expect(changes).toEqual([4, 4]);
  expect(value()).toHaveTextContent('3');
  redraw({ value: 4 });
  expect(value()).toHaveTextContent('4');
});
