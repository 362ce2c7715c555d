import { redactPrivateDetails } from '#/core/logging/redactPrivateDetails';

function messageOf(fail: () => unknown): string {
  try {
    fail();
  } catch (error) {
    return Object(error).message;
  }
  return '';
}

test.each([
  [
    'Nothing opens https://vexa.test/reset?token=abc&id=1',
    'Nothing opens https://vexa.test/reset…',
  ],
  [
    'Variable "$to" got invalid value { town: "Leeds" }; No.\nNext',
    'Variable "$to" got invalid …\nNext',
  ],
  ["Can't serialize `Leeds` as a valid date.", "Can't serialize … as a valid date."],
  [messageOf(() => JSON.parse('Sam\nSmith')), 'Unexpected token … is not valid JSON'],
  ['JSON Parse error: Unexpected identifier "Sam"', 'JSON Parse error: Unexpected …'],
  [
    messageOf(() => new Headers({ authorization: 'a\nb' })),
    'Headers.append: … is an invalid header value.',
  ],
  ['GET /emails/sam%40example.test', 'GET …'],
  ['Call +44 (0) 7700 900 123 or 07700900123', 'Call … or …'],
  ['Declined: 4000 0000 0000 0028, 4000000000000028', 'Declined: …, …'],
  ['Nobody delivers to SA1 1AA or D02 ZZ99', 'Nobody delivers to … or …'],
  [`Unknown key:${'0a'.repeat(16)}`, 'Unknown key…'],
])('%s', (text, clean) => {
  expect(redactPrivateDetails(text)).toBe(clean);
});

test.each([
  "Cannot read properties of undefined (reading 'value')",
  'The record "recent-address" could not be read',
  'Menu Cache error - cache.error Storage is full refId: R101, modeType: ClickAndCollect',
  "No answer for order '100234567' of 3f2504e0-4f89-11d3-9a0c-0305e82c3301",
  `    at draw (https://vexa.test/js/index-${'0a'.repeat(16)}.js:12:34567)`,
  `draw@https://vexa.test/js/index-${'0a'.repeat(16)}.js:12:34567`,
])('keeps what helps to find a cause: %s', (text) => {
  expect(redactPrivateDetails(text)).toBe(text);
});
