import { generateTableNumberSchema } from '#/screens/recents/checkIn/tableNumberSchema';

const missing = 'Please enter a table or tent number';
const invalid = 'Please provide a valid table or tent number';

test.each([
  [' 12 ', '12'],
  ['007', '7'],
  ['150', '150'],
  ['0', invalid],
  ['151', invalid],
  ['12a', invalid],
  ['1 2', invalid],
  ['  ', missing],
])('table "%s" gives %j', (tableNumber, expected) => {
  const { data, error } = generateTableNumberSchema({ min: 1, max: 150 }).safeParse({
    tableNumber,
  });
  expect(data?.tableNumber ?? error?.issues[0].message).toBe(expected);
});
