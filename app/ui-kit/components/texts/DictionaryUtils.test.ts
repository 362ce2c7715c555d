import { getAggregatorIconName, getClockIconName } from '#/ui-kit/components/texts/DictionaryUtils';

test.each([
  [0, 'clock12'],
  [1, 'clock1'],
  [12, 'clock12'],
  [13, 'clock1'],
  [23, 'clock11'],
])('the clock at %i hours is %s', (hour, name) => {
  jest.useFakeTimers({ now: new Date(2024, 5, 1, hour, 59) });
  expect(getClockIconName()).toBe(name);
  jest.useRealTimers();
});

test('icons are found by the names that the services send', () => {
  expect(getAggregatorIconName('Just Eat')).toBe('justeat');
  expect(getAggregatorIconName('Deliveroo')).toBeUndefined();
});
