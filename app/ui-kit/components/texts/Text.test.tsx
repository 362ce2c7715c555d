import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '#/ui-kit/components/texts/Text';

test.each<[string, TextProps, object]>([
  [
    'the default type',
    // Some components pass on a `type` that is undefined.
    { type: undefined },
    { fontSize: 16, lineHeight: 24, fontFamily: 'Roboto', color: '#202124', textTransform: 'none' },
  ],
  [
    'another type',
    { type: 'title' },
    { fontSize: 24, lineHeight: 30, fontFamily: 'Fira Sans Extra Condensed', fontWeight: 'bold' },
  ],
  ['a step of the font scale', { fontSize: 1 }, { fontSize: 14, lineHeight: 24 }],
  ['a size in pixels', { fontSize: 42, lineHeight: '42px' }, { fontSize: 42, lineHeight: 42 }],
  ['a weight over the type', { fontWeight: 'bold' }, { fontFamily: 'Roboto', fontWeight: 'bold' }],
  ['a colour by name', { color: 'error' }, { color: '#E31E26' }],
  ['no colour for a value that is no name', { color: '#B6B6B6' }, { color: undefined }],
  [
    'both lines in the colour of the text',
    { underline: true, strikeThrough: true, color: 'error' },
    { textDecorationLine: 'underline line-through', textDecorationColor: '#E31E26' },
  ],
  ['the style over everything', { color: 'error', style: { color: 'red' } }, { color: 'red' }],
])('%s', (_, props, style) => {
  render(<Text {...props}>Chips</Text>);
  expect(StyleSheet.flatten(screen.getByText('Chips').props.style)).toMatchObject(style);
});
