import { fontStyle } from '#/ui-kit/theme/fonts';
import { fonts, type FontWeight } from '#/ui-kit/theme/theme';

test.each<[string, FontWeight, string]>([
  [fonts.roboto, 'normal', 'Roboto-Regular'],
  [fonts.roboto, 'medium', 'Roboto-Medium'],
  [fonts.firaExtra, 700, 'FiraSansExtraCondensed-Bold'],
])('Android draws %s in %s with the file %s', (family, weight, fontFamily) => {
  expect(fontStyle(family, weight, 'android')).toEqual({ fontFamily, fontWeight: 'normal' });
});

test.each([
  ['ios', 'Roboto'],
  ['web', 'Roboto, sans-serif'],
] as const)('on %s family and weight stay apart', (platform, fontFamily) => {
  expect(fontStyle(fonts.roboto, 'medium', platform)).toEqual({ fontFamily, fontWeight: 500 });
});
