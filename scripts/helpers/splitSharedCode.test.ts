import { splitSharedCode } from './splitSharedCode';

const module = (id: number, needs: string) => `__d((function(){\nr(d[0])}),${id},${needs});\n`;

test('the first screens get what they need, through others too, but not what they fetch later', () => {
  const shared = [
    module(1, '[2]'),
    module(2, '{"0":3,"1":4,"paths":{"4":"/later.js"}}'),
    module(3, '[]'),
    module(4, '[]'),
    module(5, '[1]'),
  ];
  const firstScreen = module(9, '[1,null]');
  expect(splitSharedCode(shared.join(''), [firstScreen])).toEqual([
    shared.slice(0, 3).join(''),
    shared.slice(3).join(''),
  ]);
});
