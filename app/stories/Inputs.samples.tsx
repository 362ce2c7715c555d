import { useState } from 'react';
import { View } from 'react-native';

import type { Samples } from '#/stories/samples';
import type { FilterIconRecord } from '#/ui-kit/components/drawings/FilterIcon';
import { FilterIconRow } from '#/ui-kit/components/drawings/FilterIconRow';
import { AutocompleteDropdownWrapper } from '#/ui-kit/components/inputs/AutocompleteDropdownWrapper';
import { CustomTextInput } from '#/ui-kit/components/inputs/CustomTextInput';
import { DistanceSlider } from '#/ui-kit/components/inputs/DistanceSlider';
import { EmailInput } from '#/ui-kit/components/inputs/EmailInput';
import { LocationInput } from '#/ui-kit/components/inputs/LocationInput';
import { TextInput, type TextInputProps } from '#/ui-kit/components/inputs/TextInput';
import { Text } from '#/ui-kit/components/texts/Text';
import { CheckboxInput } from '#/ui-kit/galleryOnly/inputs/CheckboxInput';
import { RadioInput } from '#/ui-kit/galleryOnly/inputs/RadioInput';
import { RoundCheckboxInput } from '#/ui-kit/galleryOnly/inputs/RoundCheckboxInput';
import { ToggleInput } from '#/ui-kit/galleryOnly/inputs/ToggleInput';
import { FindARestaurantSection } from '#/ui-kit/galleryOnly/restaurants/FindARestaurantSection';
import { SearchTownTextInput } from '#/ui-kit/galleryOnly/restaurants/SearchTownTextInput';
import { colors, spacing } from '#/ui-kit/theme/theme';

function Field({ value: firstValue = '', ...props }: TextInputProps) {
  const [value, setValue] = useState(firstValue);
  return <TextInput {...props} value={value} onChangeText={setValue} />;
}

function PasswordField() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <Field
      label="Password"
      value="secret"
      secureTextEntry
      showPasswordToggle
      isPasswordVisible={isVisible}
      toggleLabel={isVisible ? 'Hide' : 'Show'}
      togglePasswordVisibility={() => setIsVisible(!isVisible)}
    />
  );
}

function SearchField() {
  const [text, setText] = useState('Leeds');
  return (
    <LocationInput
      placeholder="Enter a location"
      value={text}
      onChangeText={setText}
      onPress={() => setText('')}
    />
  );
}

function AddressSearch() {
  const [houses, setHouses] = useState<string[]>(['1 High Street', '2 High Street']);
  return (
    <View style={{ minHeight: 220 }}>
      <AutocompleteDropdownWrapper
        placeholder="Address search"
        items={houses.map((title) => ({ id: title, title }))}
        renderItem={({ title }) => <Text>{title}</Text>}
        onChangeText={(text) => setHouses(text ? [`1 ${text}`, `2 ${text}`] : [])}
        onSelectItem={() => {}}
        onClearIconPress={() => setHouses([])}
        emptyResultText="No address found"
        suggestionsListMaxHeight={160}
        closeOnBlur={false}
        autoFocus
      />
    </View>
  );
}

function Choices() {
  const [size, setSize] = useState('Regular');
  const [extras, setExtras] = useState(['Slaw']);
  const switchExtra = (name: string) =>
    setExtras(extras.includes(name) ? extras.filter((extra) => extra !== name) : [...extras, name]);
  return (
    <View>
      {['Regular', 'Large'].map((name) => (
        <RadioInput key={name} label={name} checked={size === name} onPress={() => setSize(name)} />
      ))}
      {['Slaw', 'A sauce with a name so long that it takes a second line beside its mark'].map(
        (name) => (
          <CheckboxInput
            key={name}
            label={name}
            checked={extras.includes(name)}
            onPress={() => switchExtra(name)}
          />
        ),
      )}
      <RoundCheckboxInput
        checked={extras.includes('Ice')}
        color={colors.success}
        onPress={() => switchExtra('Ice')}
      >
        <Text ml={2}>Ice, with content of its own</Text>
      </RoundCheckboxInput>
    </View>
  );
}

function Switches() {
  const [isOn, setIsOn] = useState(false);
  return (
    <View style={{ gap: spacing.medium }}>
      <ToggleInput accessibilityLabel="Offers by e-mail" value={isOn} onValueChange={setIsOn} />
      <ToggleInput accessibilityLabel="Always on" value />
    </View>
  );
}

function Distance({ minimum, step, unit }: { minimum: number; step?: number; unit?: string }) {
  const [distance, setDistance] = useState(3.4);
  return (
    <DistanceSlider
      minimumValue={minimum}
      maximumValue={5}
      value={distance}
      step={step}
      unitText={unit}
      onSlidingComplete={setDistance}
    />
  );
}

function Filters() {
  const [selected, setSelected] = useState(['Parking']);
  const icons: Pick<FilterIconRecord, 'icon' | 'label'>[] = [
    { icon: 'parking', label: 'Parking' },
    { icon: 'wifi', label: 'Free wifi' },
    { icon: 'babyChanging', label: 'Baby changing room' },
    { icon: 'halal', label: 'Halal' },
    { icon: 'disabledAccess', label: 'Accessible' },
  ];
  return (
    <FilterIconRow
      icons={icons.map((icon) => ({
        ...icon,
        isSelected: selected.includes(icon.label),
        isDisabled: icon.label === 'Halal',
      }))}
      onPress={({ label, isSelected }) =>
        setSelected(isSelected ? selected.filter((name) => name !== label) : [...selected, label])
      }
    />
  );
}

function Finder() {
  const [place, setPlace] = useState('');
  return (
    <FindARestaurantSection
      header="Find a restaurant"
      title="Where are you?"
      placeholder="Town or postcode"
      value={place}
      onChange={setPlace}
      onLocationPress={() => setPlace('Here')}
      buttonText="Search"
      onSubmit={() => setPlace('')}
    />
  );
}

export const samples: Samples = {
  title: 'Inputs',
  pieces: {
    TextInput: () => (
      <View>
        <Field label="First name" isRequired />
        <Field label="Town" value="Leeds" description="Where we deliver to" />
        <Field label="Instructions" placeholder="Ring twice" />
        <Field label="Date of birth" type="date" />
        <PasswordField />
      </View>
    ),
    'TextInput: invalid and disabled': () => (
      <View>
        <Field label="Postcode" error />
        <Field label="Postcode" error feedbackMessage="" />
        <Field label="Card" value="12" error feedbackMessage="This card is not known to us" />
        <Field label="Member" value="Sam Lee" disabled />
      </View>
    ),
    'EmailInput and search fields': () => (
      <View style={{ gap: spacing.medium }}>
        <EmailInput label="E-mail" />
        <SearchField />
        <SearchTownTextInput placeholder="Search for your town" />
      </View>
    ),
    AutocompleteDropdownWrapper: AddressSearch,
    CustomTextInput: () => <CustomTextInput label="Name your address" placeholder="e.g. work" />,
    'RadioInput, CheckboxInput, RoundCheckboxInput': Choices,
    ToggleInput: Switches,
    DistanceSlider: () => (
      <View style={{ gap: spacing.large }}>
        <Distance minimum={0.37} />
        <Distance minimum={1} step={1} unit="km" />
        <Distance minimum={7} />
      </View>
    ),
    FilterIconRow: Filters,
    FindARestaurantSection: Finder,
  },
};
