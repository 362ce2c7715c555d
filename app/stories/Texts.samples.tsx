import { View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { Text } from '#/ui-kit/components/texts/Text';
import { typography, type TypographyName } from '#/ui-kit/theme/theme';

const names = Object.keys(typography) as TypographyName[];

export const samples: Samples = {
  title: 'Texts',
  pieces: {
    'Text: types': () => (
      <View>
        {names.map((name) => (
          <Text key={name} type={name} numberOfLines={1}>
            {name} £4.99
          </Text>
        ))}
      </View>
    ),
    'Text: overrides': () => (
      <View>
        <Text color="error">Colour by name</Text>
        <Text underline>Underlined</Text>
        <Text strikeThrough color="inactiveGray">
          £5.49
        </Text>
        <Text fontFamily="Fira Sans Extra Condensed" fontSize={4} lineHeight="28px">
          Llŷn, Łódź, €3 – it’s “here” → ½
        </Text>
      </View>
    ),
  },
};
