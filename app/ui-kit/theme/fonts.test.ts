import { fontStyle } from './fonts';
import { fonts, type FontWeight } from './theme';

test.each<[string, FontWeight, string]>([
  [fonts.roboto, 'normal', 'Roboto-Regular'],
  [fonts.roboto, 'medium', 'Roboto-Medium'],
  [fonts.firaExtra, 700, 'FiraSansExtraCondensed-Bold'],
])('Android draws %s in %s with the file %s', (family, weight, fontFamily) => {
  expect(fontStyle(family, weight, 'android')).toEqual({ fontFamily, fontWeight: 'normal' });
});

test('iOS and the browser take family and weight apart', () => {
  expect(fontStyle(fonts.roboto, 'medium', 'ios')).toEqual({
    fontFamily: 'Roboto',
    fontWeight: 500,
  });
});
