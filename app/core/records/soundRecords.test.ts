import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { soundRecords } from '#/core/records/soundRecords';

test('a wrong record is left out and logged, and its neighbours stay', () => {
  type Card = { id: string };
  const answered = JSON.parse('[{ "id": "1" }, null, "2", [], { "id": 3 }, { "id": "4" }]');
  const hasId = ({ id }: { id?: unknown }) => typeof id === 'string';

  expect(soundRecords<Card>('cards', answered, hasId)).toEqual([{ id: '1' }, { id: '4' }]);
  expect(JSON.stringify(sdkCalls)).toContain('Left out 4 of 6 cards');
});

test.each([null, undefined, JSON.parse('{}')])('%j gives an empty list', (answered) => {
  expect(soundRecords('cards', answered)).toEqual([]);
});
