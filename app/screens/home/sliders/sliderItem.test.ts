import { readSliderItems } from '#/screens/home/sliders/sliderItem';

test.each([
  ['bold', 'bold'],
  [700, 'bold'],
  ['600', 'bold'],
  [500, 'medium'],
  [400, undefined],
  ['heavy', undefined],
  [undefined, undefined],
])('a text of the weight %j is drawn in %s', (textWeight, drawn) => {
  const [card] = readSliderItems([{ image: 'https://pictures.example/1.png', textWeight }]);
  expect(card.textWeight).toBe(drawn);
});
