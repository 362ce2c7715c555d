import { findFirstInView, findStart } from '#/screens/menu/scrolling/rowSizes';

const keys = ['restaurant', 'calories', 10, 20, 30];
const sizes = new Map<string | number, number>([
  ['restaurant', 100],
  ['calories', 50],
  [10, 1000],
  [20, 60],
]);

test.each([
  ['the first, even before it is laid out', 0, 0],
  ['one in the middle', 3, 1150],
  ['one that is still missing', 4, undefined],
])('where a row begins: %s', (_, row, start) => {
  expect(findStart(keys, row === 0 ? new Map() : sizes, row)).toBe(start);
});

test.each([
  ['at the top', 0, 0],
  ['with the first row cut', 1, 1],
  ['in the middle of a long row', 500, 2],
  ['with a fifth of the view left of a row', 1050, 2],
  ['with less than that left', 1051, 3],
  ['in a row that is still arriving', 1300, 4],
])('the first row in view: %s', (_, offset, row) => {
  expect(findFirstInView(keys, sizes, { offset, size: 500 })).toBe(row);
});
