import { readHeroCards } from '#/screens/home/hero/heroCards';

const products = [{ posItemId: '1503', name: 'Bacon Meal' }];
const image = 'https://pictures.example/1.png';

test.each<[string, unknown, boolean]>([
  ['a product on the menu', { image, extras: { id: '1503' } }, true],
  [
    'a product that isn’t on the menu, though the card names a category',
    { image, extras: { id: '9', goToMenu: 1 } },
    false,
  ],
  ['an id that is no text', { image, extras: { id: 1503, goToMenuCategory: 'Kids' } }, false],
  ['a category', { image, extras: { goToMenuCategory: 'Kids' } }, true],
  ['the menu', { image, extras: { goToMenu: 'true' } }, true],
  ['nothing to open', { image, extras: {} }, false],
  ['no extras', { image }, false],
  ['no picture', { extras: { goToMenu: 'true' } }, false],
  ['no card at all', null, false],
])('%s', (_, entry, isKept) => {
  expect(readHeroCards([entry], products)).toHaveLength(isKept ? 1 : 0);
});

test.each([
  ['2', 2],
  [1.5, 1.5],
  ['', 1.36],
  [undefined, 1.36],
  [-1, 1.36],
  ['wide', 1.36],
])('a picture’s ratio of %j is taken as %d', (imageAspectRatio, ratio) => {
  const [card] = readHeroCards([{ image, imageAspectRatio, extras: { goToMenu: 1 } }], products);
  expect(card.imageAspectRatio).toBe(ratio);
});
