import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { NumberPad } from '#/ui-kit/galleryOnly/inputs/NumberPad';
import { LanguageButton } from '#/ui-kit/galleryOnly/layout/LanguageButton';

function TypedNumber({ size }: { size: 'normal' | 'medium' }) {
  const [number, setNumber] = useState('');
  return (
    <ScrollView horizontal>
      <NumberPad
        m={2}
        size={size}
        enteredNumber={number}
        onChange={setNumber}
        inputPlaceholder="Your number"
      />
    </ScrollView>
  );
}

export const samples: Samples = {
  title: 'Large screens',
  pieces: {
    'NumberPad: normal': () => <TypedNumber size="normal" />,
    'NumberPad: medium': () => <TypedNumber size="medium" />,
    LanguageButton: () => (
      <View style={{ flexDirection: 'row' }}>
        <LanguageButton title="English" selected />
        <LanguageButton title="Cymraeg" language="cy-GB" />
        <LanguageButton language="pl-PL" />
      </View>
    ),
  },
};
