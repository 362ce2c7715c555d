import { TextUtils } from '#/core/texts/TextUtils';

test.each([
  'a@b.co',
  'jo.o’neil+app@mail.example.com',
  'zoë@example.com',
  '"jo neil"@example.com',
  'jo@[999.1.1.1]',
])('%s is an e-mail address', (text) => {
  expect(TextUtils.isValidEmail(text)).toBe(true);
});

test.each([
  'a@b.c',
  'a..b@example.com',
  '.a@example.com',
  'a.@example.com',
  'a b@example.com',
  'a@exa_mple.com',
  'a@example.c0m',
  'a@example..com',
  'a@example.com.',
  'a@example',
  'a@[1.2.3]',
  'a@example.com\n',
])('%j is no e-mail address', (text) => {
  expect(TextUtils.isValidEmail(text)).toBe(false);
});
