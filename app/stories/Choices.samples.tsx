import { useState } from 'react';
import { View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { CtaCard } from '#/ui-kit/components/cards/CtaCard';
import { ListItem } from '#/ui-kit/components/cards/ListItem';
import { NewServiceSelectionOption } from '#/ui-kit/components/cards/NewServiceSelectionOption';
import { ServiceType } from '#/ui-kit/components/cards/serviceTypeIcons';
import { OptionPickerItem } from '#/ui-kit/components/choices/OptionPickerItem';
import { MealSizeSelector } from '#/ui-kit/components/meals/MealSizeSelector';
import { Text } from '#/ui-kit/components/texts/Text';
import { NewOptionPickerItem } from '#/ui-kit/galleryOnly/inputs/NewOptionPickerItem';
import { MealComponent } from '#/ui-kit/galleryOnly/menu/MealComponent';
import { ServiceSelectionOption } from '#/ui-kit/galleryOnly/restaurants/ServiceSelectionOption';

function press() {}

function PaymentMethods() {
  const [selected, setSelected] = useState('Visa');
  const row = { ml: 0, mr: 0, iconSize: 45 } as const;
  return (
    <View>
      <OptionPickerItem
        {...row}
        textLeft="Visa"
        iconName="visa"
        selected={selected === 'Visa'}
        onPress={() => setSelected('Visa')}
      >
        <Text type="medium">**** 1234</Text>
      </OptionPickerItem>
      <OptionPickerItem
        {...row}
        textLeft="New card"
        iconName="card"
        selected={selected === 'New card'}
        onPress={() => setSelected('New card')}
      />
      <OptionPickerItem {...row} textLeft="Expired card" iconName="mastercard" disabled selected />
      <OptionPickerItem {...row} textLeft="Without a border" bordered={false} />
    </View>
  );
}

const sizes = ['Regular', 'Large', 'Extra Large'].map((label, index) => ({
  label,
  value: index + 1,
}));

function MealSizes() {
  const [size, setSize] = useState(1);
  return (
    <MealSizeSelector
      options={sizes}
      selectedOption={size}
      onPressOption={setSize}
      extraPriceForLarge="1.50"
      extraPriceForLargeText="Just £{price} extra"
    />
  );
}

function ServiceTypes() {
  const [selected, setSelected] = useState('Takeaway');
  return (
    <View>
      {['Takeaway', 'Drive Thru', 'Table Service', 'Dine In'].map((title) => (
        <NewServiceSelectionOption
          key={title}
          title={title}
          description="Order ahead and skip the queue"
          serviceType={title.toLowerCase()}
          timespan="11:00 - 23:00"
          timeMessage="Open"
          timeWarning={title === 'Drive Thru' ? 'Closing soon' : undefined}
          selected={title === selected}
          onPress={() => setSelected(title)}
          ml={0}
          mr={0}
        />
      ))}
      <NewServiceSelectionOption
        title="Takeaway"
        description="Closed for now"
        serviceType={ServiceType.TAKE_AWAY}
        timespan="11:00 - 23:00"
        timeMessage="Closed"
        disabled
      />
    </View>
  );
}

const partners = ['Uber', 'Deliveroo', 'Justeat'] as const;

export const samples: Samples = {
  title: 'Rows and choices',
  pieces: {
    CtaCard: () => (
      <View>
        <CtaCard textLeft="Add new card" iconName="qtyPlus" iconSize={22} onPress={press} />
        <CtaCard textLeft="Add new card" iconName="qtyPlus" iconSize={22} disabled>
          <Text type="medium" color="gray">
            You have five cards already
          </Text>
        </CtaCard>
      </View>
    ),
    OptionPickerItem: PaymentMethods,
    ListItem: () => (
      <View>
        <ListItem text="Find a restaurant" topDivider onPress={press} />
        <ListItem text="Sign out" color="error" onPress={press} />
        <ListItem text="Not now" disabled onPress={press} />
        <ListItem text="Language" iconHidden CustomElement={<Text>English</Text>}>
          <Text type="small">Of all texts</Text>
        </ListItem>
      </View>
    ),
    MealSizeSelector: MealSizes,
    MealComponent: () => (
      <MealComponent icon="orderNow">
        <View style={{ paddingVertical: 36, paddingLeft: 64 }}>
          <Text>Burger</Text>
        </View>
      </MealComponent>
    ),
    NewServiceSelectionOption: ServiceTypes,
    'NewServiceSelectionOption: partners': () => (
      <View>
        {partners.map((name) => (
          <NewServiceSelectionOption
            key={name}
            title={name}
            aggregatorName={name}
            onPress={press}
            ml={0}
            mr={0}
          />
        ))}
      </View>
    ),
    ServiceSelectionOption: () => (
      <View>
        <ServiceSelectionOption
          title="Dine In"
          description="Order and sit down"
          iconName="dineIn"
          timespan="11:00 - 23:00"
          timeMessage="Open"
          timeWarning="Closing soon"
          selected
          ml={0}
          mr={0}
        />
        <ServiceSelectionOption title="Uber" aggregatorName="Uber" disabled ml={0} mr={0} />
      </View>
    ),
    NewOptionPickerItem: () => (
      <View>
        <NewOptionPickerItem textLeft="Home" textRight="1.2 miles" iconName="home" selected />
        <NewOptionPickerItem textLeft="Work" textRight="3.4 miles" iconName="location" />
        <NewOptionPickerItem textLeft="Away" iconName="location" disabled selected />
      </View>
    ),
  },
};
