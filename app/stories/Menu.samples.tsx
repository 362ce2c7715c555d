import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getProductImagePath } from '#/core/assets/images';
import type { Samples } from '#/stories/samples';
import { BasketQuantityBox } from '#/ui-kit/galleryOnly/menu/BasketQuantityBox';
import { CheckableMenuListItem } from '#/ui-kit/galleryOnly/menu/CheckableMenuListItem';
import { Footer } from '#/ui-kit/galleryOnly/menu/Footer';
import { Menu } from '#/ui-kit/galleryOnly/menu/Menu';
import { MenuListOffer } from '#/ui-kit/galleryOnly/menu/MenuListOffer';
import { MenuListItem } from '#/ui-kit/menu/MenuListItem';
import { NewMenuListOffer } from '#/ui-kit/menu/NewMenuListOffer';
import { Quantity } from '#/ui-kit/menu/Quantity';
import { UpsellItem } from '#/ui-kit/menu/UpsellItem';
import { spacing } from '#/ui-kit/theme/theme';

function press() {}

const picture = (name: string) => getProductImagePath(`items/${name}.svg`, 150);

const burger = {
  name: 'House Burger',
  description: 'Beef, cheddar and house sauce in a toasted bun',
  price: '£4.50',
  productImage: picture('burger'),
};
const longName = {
  name: 'Large Crispy Chicken Burger Meal with Sweet Potato Fries',
  description:
    'Chicken breast in a crunchy crumb with garlic mayo, a side of your choice and a drink',
  price: '£10.47',
  productImage: picture('meal-chicken'),
};
const fries = { name: 'Fries', price: '£2.49', productImage: picture('fries') };
const dip = {
  name: 'Tomato Ketchup',
  description: 'On the house',
  productImage: picture('dip-tomato'),
};

const sections = [
  {
    title: 'Burgers',
    items: [
      { ...burger, posItemId: '1001', categoryId: 10 },
      { ...longName, posItemId: '2004', categoryId: 10 },
    ],
  },
  { title: 'Sides', items: [{ ...fries, posItemId: '1101', categoryId: 40, isLastChild: true }] },
];

const upsells = [
  {
    posItemId: '1102',
    name: 'Sweet Potato Fries',
    description: 'With a pinch of smoked paprika',
    price: '£2.99',
    imagePath: picture('fries-sweet'),
    nutrition: { kJ: 1247, kcal: 298 },
  },
  {
    posItemId: '1206',
    name: 'Water',
    description: 'Still',
    price: '£1.29',
    imagePath: picture('water'),
    nutrition: { kJ: 0, kcal: 0 },
  },
];

function Upsells(looks: { showLargeAddButton?: boolean; showSmallAddButton?: boolean }) {
  const [state, setState] = useState<Record<string, number>>({ 1206: 1 });
  return upsells.map((item) => {
    const id = item.posItemId;
    const change = (by: number) => setState({ ...state, [id]: (state[id] ?? 0) + by });
    return (
      <UpsellItem
        key={id}
        item={item}
        state={state}
        onAddPressed={() => change(1)}
        onPlusPressed={() => change(1)}
        onRemovePressed={() => change(-1)}
        addLabel="Add"
        isCaloriesAvailable={!looks.showSmallAddButton}
        kilojouleLabel="kJ"
        kilocalorieLabel="kcal"
        caloriesUnavailableLabel="Sorry – calorie info is unavailable"
        enableAddonBorderAndTick
        {...looks}
      />
    );
  });
}

export const samples: Samples = {
  title: 'Menu',
  pieces: {
    MenuListItem: () => (
      <View>
        <MenuListItem {...burger} />
        <MenuListItem {...longName} />
        <MenuListItem {...fries} icon="information" onIconPress={press} />
        <MenuListItem {...dip} isLastChild />
      </View>
    ),
    CheckableMenuListItem: () => (
      <View>
        <CheckableMenuListItem {...longName} isChecked />
        <CheckableMenuListItem {...fries} type="radio" isLastChild />
      </View>
    ),
    MenuListOffer: () => (
      <View>
        <MenuListOffer
          name="Free Kids Meal"
          description="One small meal with a side and a drink, on us."
          expirationText="Valid until 31/12/2026"
          image={picture('kids-burger')}
          displayCount
          count={2}
        />
        <MenuListOffer name="Free Fries" image={picture('gift')} isLastChild />
      </View>
    ),
    NewMenuListOffer: () => (
      <View>
        <NewMenuListOffer
          name="Two Double House Burgers for the price of one"
          expirationText="Valid until 31/12/2026"
          limitedText="Only this weekend"
          image={picture('burger-double')}
          isOffer
        />
        <NewMenuListOffer
          name="Free Fries"
          expirationText="Expires today"
          image={picture('gift')}
          isNew
          isExpiring
          isFree
        />
        <NewMenuListOffer
          name="Free Kids Meal"
          subtext="Add a large meal to unlock it"
          image={picture('kids-burger')}
          isFree
          freeText="On us"
          isLastChild
        />
      </View>
    ),
    Menu: () => <Menu title="Our menu" sections={sections} />,
    Quantity: () => (
      <View style={styles.column}>
        <Quantity title="Quantity" isMobile onValueChange={press} />
        <Quantity
          title="House Burger"
          calorieInfo="2142 kJ/512 kcal"
          isMobile
          max={5}
          initialValue={5}
          onValueChange={press}
        />
        <Quantity title="Burger" calorieInfo="512 kcal" onValueChange={press} />
      </View>
    ),
    BasketQuantityBox: () => (
      <View style={styles.pictures}>
        <BasketQuantityBox quantity={3} />
        <BasketQuantityBox quantity={0} />
        <BasketQuantityBox quantity={0} hideQuantityWhenZero={false} />
      </View>
    ),
    Footer: () => (
      <Footer position="relative">
        <BasketQuantityBox quantity={12} />
        <BasketQuantityBox quantity={0} />
      </Footer>
    ),
    'UpsellItem: small button': () => (
      <View>
        <Upsells />
      </View>
    ),
    'UpsellItem: large button': () => (
      <View>
        <Upsells showLargeAddButton />
      </View>
    ),
    'UpsellItem: cards': () => (
      <ScrollView horizontal contentContainerStyle={styles.pictures}>
        <Upsells showSmallAddButton />
      </ScrollView>
    ),
  },
};

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', gap: spacing.small },
  column: { gap: spacing.large },
});
