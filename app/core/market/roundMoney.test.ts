import { roundMoney } from '#/core/market/roundMoney';

test.each([
  [1.005, 1.01],
  [2.485, 2.49],
  [0.1 + 0.2, 0.3],
  [4.35 * 3, 13.05],
  [1.0049, 1],
  [-1.005, -1.01],
  [-0.001, 0],
  [123456789012.34, 123456789012.34],
])('%p is %p', (value, rounded) => {
  expect(roundMoney(value)).toBe(rounded);
});
