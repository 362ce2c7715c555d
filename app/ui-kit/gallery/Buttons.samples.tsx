import { View } from 'react-native';

import type { ButtonSize, ButtonType } from '../theme/theme';
import { Button } from '../components/Button';
import type { Samples } from './samples';

const types: ButtonType[] = ['primary', 'secondary', 'tertiary', 'map', 'transparent'];
const sizes: ButtonSize[] = ['xSmall', 'small', 'medium', 'normal', 'large'];
const column = { gap: 8 } as const;

function press() {}

export const samples: Samples = {
  title: 'Buttons',
  pieces: {
    'Button: types': () => (
      <View style={column}>
        {types.map((type) => (
          <Button key={type} type={type} text={type} onPress={press} />
        ))}
      </View>
    ),
    'Button: disabled': () => (
      <View style={column}>
        {types.map((type) => (
          <Button key={type} type={type} text={type} onPress={press} disabled />
        ))}
      </View>
    ),
    'Button: sizes': () => (
      <View style={{ ...column, alignItems: 'center' }}>
        {sizes.map((size) => (
          <Button key={size} size={size} text={size} onPress={press} />
        ))}
      </View>
    ),
    'Button: labels and icon': () => (
      <View style={column}>
        <Button
          leftText="2 items"
          text="View basket"
          extraText="£12.98"
          onPress={press}
          showShadow
        />
        <Button text="Filter" type="tertiary" icon="filter" onPress={press} />
        <Button
          text="Filter"
          type="tertiary"
          size="small"
          icon="filter"
          iconSize={16}
          onPress={press}
        />
      </View>
    ),
  },
};
