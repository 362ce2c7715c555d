import { styleOf, type StyleProps } from '#/ui-kit/theme/styleProps';

const allSides = (edge: 'margin' | 'padding', value: number) => ({
  [`${edge}Top`]: value,
  [`${edge}Right`]: value,
  [`${edge}Bottom`]: value,
  [`${edge}Left`]: value,
});

test.each<[string, StyleProps, object]>([
  ['a step of the space scale', { mt: 3 }, { marginTop: 16 }],
  ['pixels beyond the scale', { mb: 35 }, { marginBottom: 35 }],
  ['a negated margin step', { m: -2 }, allSides('margin', -8)],
  ['negative margin pixels', { m: -12 }, allSides('margin', -12)],
  ['a negative padding in pixels', { p: -2 }, allSides('padding', -2)],
  ['a text with a unit', { mb: '8px', ml: 'auto' }, { marginBottom: 8, marginLeft: 'auto' }],
  ['a text that holds a step', { pt: '3' }, { paddingTop: 16 }],
  ['none', { mt: 0, mb: undefined }, { marginTop: 0 }],
  [
    'the special side over the general one, whatever their order',
    { pl: 1, px: 2, p: 3 },
    { paddingTop: 16, paddingRight: 8, paddingBottom: 16, paddingLeft: 4 },
  ],
  [
    'colours by name and as written',
    { backgroundColor: 'secondary', borderColor: '#ECECEC' },
    { backgroundColor: '#E4002B', borderColor: '#ECECEC' },
  ],
  ['a colour named like a method', { bg: 'constructor' }, { backgroundColor: 'constructor' }],
  ['the whole width', { width: 1 }, { width: '100%' }],
  ['a width in pixels', { width: 250, height: 1 }, { width: 250, height: 1 }],
  ['a width as written', { width: '90%' }, { width: '90%' }],
  [
    'a border text',
    { borderTop: '1px solid gray' },
    { borderTopWidth: 1, borderStyle: 'solid', borderTopColor: '#DBDBDB' },
  ],
  ['a flex text', { flex: '1 0 auto' }, { flexGrow: 1, flexShrink: 0, flexBasis: 'auto' }],
])('%s', (_, props, style) => {
  expect(styleOf(props)).toEqual(style);
});
