import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { validRecords } from '#/core/records/validRecords';

test('a wrong record is left out and logged, and its neighbours stay', () => {
  type Card = { id: string };
  const answered = JSON.parse('[{ "id": "1" }, null, "2", [], { "id": 3 }, { "id": "4" }]');
  const hasId = ({ id }: { id?: unknown }) => typeof id === 'string';

  expect(validRecords<Card>('cards', answered, hasId)).toEqual([{ id: '1' }, { id: '4' }]);
  expect(JSON.stringify(sdkCalls)).toContain('Left out 4 of 6 cards');
});

test.each([null, undefined, JSON.parse('{}')])('%j gives an empty list', (answered) => {
  expect(validRecords('cards', answered)).toEqual([]);
});
