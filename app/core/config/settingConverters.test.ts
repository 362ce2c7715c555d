import {
  convertSettingToArray,
  convertSettingToFloat,
  convertSettingToNumber,
  getDuration,
  mapFeatureToBool,
} from '#/core/config/settingConverters';

test.each([
  ['abc', 5, 5],
  ['', 5, 5],
  [undefined, 5, 5],
  ['0', 0, 0],
  [' 12 ', 12, 12],
  ['2.5', 2.5, 2.5],
  ['0x10', 16, 0],
  ['12px', 5, 5],
])('%p reads as the number %p and the decimal %p', (value, number, decimal) => {
  expect(convertSettingToNumber(value, 5)).toBe(number);
  expect(convertSettingToFloat(value, 5)).toBe(decimal);
});

test('flags, lists and durations', () => {
  expect(['true', 'True', true, undefined].map(mapFeatureToBool)).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(convertSettingToArray('a,,b')).toEqual(['a', '', 'b']);
  expect(convertSettingToArray('')).toEqual([]);
  expect([getDuration(undefined), getDuration('3')]).toEqual([7, 3]);
});
