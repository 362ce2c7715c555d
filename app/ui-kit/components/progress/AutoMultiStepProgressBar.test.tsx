import { act, render, screen } from '@testing-library/react-native';

import { AutoMultiStepProgressBar } from '#/ui-kit/components/progress/AutoMultiStepProgressBar';
import {
  MultiStepProgressBar,
  MultiStepProgressBarStepTestID,
} from '#/ui-kit/components/progress/MultiStepProgressBar';

/** The state of each step as a letter: active, filled or empty. */
function steps() {
  return screen
    .getAllByTestId(MultiStepProgressBarStepTestID)
    .map(({ props }) => (props['data-active'] ? 'a' : props['data-filled'] ? 'f' : 'e'))
    .join('');
}

test.each([
  [-1, 'eee'],
  [1, 'fae'],
  [3, 'fff'],
])('at step %i it shows %s', (currentStepIndex, shown) => {
  render(<MultiStepProgressBar numberOfSteps={3} currentStepIndex={currentStepIndex} />);
  expect(steps()).toBe(shown);
});

test('repeats its steps, also after their number is reduced', () => {
  jest.useFakeTimers();
  const { rerender } = render(<AutoMultiStepProgressBar numberOfSteps={3} changeFrequency={800} />);
  const shown = [0, 1, 2, 3].map(() => {
    const now = steps();
    act(() => jest.advanceTimersByTime(800));
    return now;
  });
  expect(shown).toEqual(['aee', 'fae', 'ffa', 'aee']);

  act(() => jest.advanceTimersByTime(800));
  rerender(<AutoMultiStepProgressBar numberOfSteps={2} changeFrequency={800} />);
  act(() => jest.advanceTimersByTime(800));
  expect(steps()).toBe('fa');
  jest.useRealTimers();
});
