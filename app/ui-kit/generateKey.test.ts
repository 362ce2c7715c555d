import { generateKey } from '#/ui-kit/generateKey';

test.each([
  ['a short text is its own key', 'x'.repeat(40), 'x'.repeat(40)],
  ['an empty text too', '', ''],
  ['a restaurant', { refid: 17, objectKey: 'b' }, 17],
  ['a basket item', { refid: 0, objectKey: '', posItemId: 'p9' }, 'p9'],
  ['a number', 7, '902ba3cda1883801594b6e1b452790cc53948fda'],
])('%s', (_, value, key) => {
  expect(generateKey(value)).toBe(key);
});

test('a long text gets a digest', () => {
  expect(generateKey('x'.repeat(41))).toMatch(/^[0-9a-f]{40}$/);
});
