import { fireEvent, render, screen } from '@testing-library/react-native';

import { DistanceSlider, testIds } from '#/ui-kit/components/inputs/DistanceSlider';

test.each([
  [0.37, 5, undefined, '0mi2.5mi5mi'],
  [1.7, 5, 'km', '1km3km5km'],
])(
  'the distances from %p to %p in %p are labelled %s',
  (minimumValue, maximumValue, unit, text) => {
    render(<DistanceSlider {...{ minimumValue, maximumValue }} unitText={unit} />);
    expect(screen.getByTestId(testIds.SliderContents)).toHaveTextContent(text);
  },
);

function change(actionName: 'increment' | 'decrement') {
  const slider = screen.getByLabelText('Distance');
  fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName } });
}

test('a screen reader moves the slider by its step and not past its ends', () => {
  const onSlidingComplete = jest.fn();
  const slider = { minimumValue: 0, maximumValue: 10, step: 2, onSlidingComplete };
  render(<DistanceSlider {...slider} value={8} />);
  change('increment');
  change('decrement');
  screen.rerender(<DistanceSlider {...slider} value={10} />);
  change('increment');
  expect(onSlidingComplete.mock.calls).toEqual([[10], [6]]);
});

test('a drag reports each value and the last one', () => {
  const onValueChange = jest.fn();
  const onSlidingComplete = jest.fn();
  const calls = { onValueChange, onSlidingComplete };
  render(<DistanceSlider minimumValue={0} maximumValue={100} value={0} {...calls} />);
  const slider = screen.getByLabelText('Distance');
  const at = (x: number) => ({ nativeEvent: { pageX: 20 + x, locationX: x } });
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 114 } } });
  fireEvent(slider, 'responderGrant', at(7));
  fireEvent(slider, 'responderMove', at(57));
  fireEvent(slider, 'responderRelease', at(400));
  expect(onValueChange.mock.calls).toEqual([[50], [100]]);
  expect(onSlidingComplete.mock.calls).toEqual([[100]]);
});

test('with the nearest restaurant beyond the furthest distance there is nothing to choose', () => {
  const onSlidingComplete = jest.fn();
  render(
    <DistanceSlider minimumValue={7} maximumValue={5} onSlidingComplete={onSlidingComplete} />,
  );
  change('decrement');
  expect(onSlidingComplete).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Distance')).toBeDisabled();
});
