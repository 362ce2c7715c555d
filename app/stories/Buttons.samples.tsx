import { useState } from 'react';
import { View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { Button } from '#/ui-kit/components/buttons/Button';
import { FloatingButton } from '#/ui-kit/components/buttons/FloatingButton';
import { ShareButton } from '#/ui-kit/components/buttons/ShareButton';
import { MealBuilderButton } from '#/ui-kit/components/meals/MealBuilderButton';
import { MealModifierModalButton } from '#/ui-kit/components/meals/MealModifierModalButton';
import { ButtonStates, ButtonTypes, ButtonV2 } from '#/ui-kit/galleryOnly/layout/ButtonV2';
import {
  TabButtonContainer,
  TabButtonText,
  TabTriangle,
} from '#/ui-kit/galleryOnly/layout/TabButton';
import { spacing, type ButtonSize, type ButtonType } from '#/ui-kit/theme/theme';

const types: ButtonType[] = ['primary', 'secondary', 'tertiary', 'map', 'transparent'];
const sizes: ButtonSize[] = ['xSmall', 'small', 'medium', 'normal', 'large'];
const column = { gap: spacing.xSmall } as const;

function press() {}

function ActiveButton({ text, extraText }: { text: string; extraText?: string }) {
  const [isActive, setIsActive] = useState(true);
  return (
    <MealModifierModalButton
      text={text}
      extraText={extraText}
      isActiveStyle={isActive}
      onPress={() => setIsActive(!isActive)}
    />
  );
}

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
    MealModifierModalButton: () => (
      <View style={column}>
        <ActiveButton text="Save" />
        <ActiveButton text="Add" extraText="£1.50" />
      </View>
    ),
    'MealBuilderButton and ShareButton': () => (
      <View style={{ ...column, alignItems: 'flex-start' }}>
        <MealBuilderButton text="Change" icon="change" iconSize={16} onPress={press} />
        <MealBuilderButton
          text="Customise"
          icon="customise"
          iconSize={16}
          onPress={press}
          fullWidth
        />
        <ShareButton text="Share" onPress={press} />
        <View style={{ backgroundColor: 'black', padding: spacing.medium }}>
          <ShareButton text="Share" onPress={press} asLink />
        </View>
      </View>
    ),
    'Tab parts': () => (
      <View style={{ flexDirection: 'row', marginBottom: 20 }}>
        <TabButtonContainer isFirst selected>
          <TabButtonText selected>Menu</TabButtonText>
          <TabTriangle />
        </TabButtonContainer>
        <TabButtonContainer>
          <TabButtonText>Deals</TabButtonText>
        </TabButtonContainer>
        <TabButtonContainer isLast>
          <TabButtonText>Kids</TabButtonText>
        </TabButtonContainer>
      </View>
    ),
    FloatingButton: () => (
      <View style={{ height: 90, backgroundColor: 'white' }}>
        <FloatingButton text="Add to basket" onPress={press} showShadow />
      </View>
    ),
    ButtonV2: () => (
      <View style={column}>
        {Object.values(ButtonTypes).map((type) =>
          Object.values(ButtonStates).map((state) => (
            <ButtonV2 key={type + state} type={type} state={state} text="Sign in" onPress={press} />
          )),
        )}
      </View>
    ),
  },
};
