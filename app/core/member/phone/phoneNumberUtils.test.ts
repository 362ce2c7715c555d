import {
  isValidMobilePhoneNumber,
  parseMobilePhoneNumber,
  withoutDialingCode,
} from '#/core/member/phone/phoneNumberUtils';

test.each([
  ['+44', '07700 900123', '+447700900123'],
  ['+44', '+447700900123', '+447700900123'],
  ['+44', '\u202A+44 7700 900123\u202C', '+447700900123'],
  ['+44', '0044 07700 900123', '+447700900123'],
  ['+353', '\u206800353 87 123 4567\u2069', '+353871234567'],
  ['+44', '+353 87 123 4567', 'invalid'],
  ['+44', '+44 +44 7700 900123', 'invalid'],
  ['+44', '007700900123', 'invalid'],
])('beside %s, %j is %s', (dialingCode, typed, expected) => {
  const number = withoutDialingCode(dialingCode, typed);
  const isValid = isValidMobilePhoneNumber(dialingCode, number);
  expect(isValid ? parseMobilePhoneNumber(dialingCode, number) : 'invalid').toBe(expected);
});
