import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { refreshBasket } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import type { BasketItems } from '#/basket/basketTypes';
import { store } from '#/core/globalStore/store';
import type { MenuProduct } from '#/menu/menuTypes';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import { useMenuItem } from '#/menu/product/useMenuItem';

import { addProduct, sell } from '../../../jest/addProduct';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';

const BURGER = '1001';
const SLAW = '1106';
const BURGER_MEAL = '1501';

const SIDE = 'MC-1501-Side';
const DRINK = 'MC-1501-Drink';

function openMenu(change: (item: MenuProduct) => MenuProduct = (item) => item) {
  act(() => sell(buildMenu('ClickAndCollect').items.map(change)));
}

beforeEach(() => openMenu());

type Line = NonNullable<ReturnType<ReturnType<typeof useMenuItem>['convertToBasketItem']>>;

/** The product page, for a new line or for the one in the basket. */
function openProduct(posItemId: string, line?: Line, lineKey = 'line') {
  const items: BasketItems = new Map();
  if (line)
    items.set(
      line.menuItem.posItemId,
      new Map([['line', { item: line.menuItem, config: line.config }]]),
    );
  const basketStore = createStore(() => ({ Basket: { items } }));

  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={basketStore}>{children}</Provider>
  );
  return renderHook(() => useMenuItem({ posItemId }, 1, line && lineKey), { wrapper }).result;
}

type Page = ReturnType<typeof openProduct>;

function swap(page: Page, component: string, posItemId: string) {
  act(() => page.current.onChangePress(component, ''));
  const item = page.current.activeComponent?.items.find((other) => other.posItemId === posItemId);
  act(() => page.current.updateSelectedComponent(item?.componentItemObjectKey ?? ''));
}

/** Ticks and unticks ingredients by name, as the customise modal does. */
function customise(page: Page, groupKey: string, ...names: string[]) {
  act(() => page.current.onCustomisePress(groupKey, ''));
  const keys = new Set(page.current.activeModifiers?.selectedModifiers);
  for (const { name, modifierObjectKey } of page.current.activeModifiers?.options ?? []) {
    if (names.includes(name) && !keys.delete(modifierObjectKey)) keys.add(modifierObjectKey);
  }
  act(() => page.current.updateSelectedModifiers([...keys]));
}

function addToBasket(page: Page): Line {
  const line = page.current.convertToBasketItem();
  if (!line) throw new Error('There is no product on the page');
  return line;
}

const changedOptions = ({ modifiers }: BasketItemConfig) =>
  [...modifiers.options.values()]
    .flatMap((group) => [...group.values()])
    .filter((option) => option.quantityModified());

const changesIn = (config: BasketItemConfig) =>
  changedOptions(config).map(({ name, quantity }) => `${quantity.current} ${name}`);

test('a meal as the customer wants it, with its price, its calories and its line', () => {
  const page = openProduct(BURGER_MEAL);
  expect(page.current.price).toBe(5.99);

  act(() => page.current.setSelectedLevel(2));
  swap(page, SIDE, '1152');
  swap(page, DRINK, '1209');
  customise(page, 'MGK-1001', 'Bacon', 'Onion');
  act(() => page.current.setQuantity(3));

  // 6.99, sweet potato fries 0.50, shake 1.00, bacon 0.90; three times.
  expect(page.current.price).toBe(28.17);
  // 512 + 411 + 362, and bacon 71 without onion 6.
  expect(page.current.getTotalNutritionText()).toBe('5649 kJ/1350 kcal');
  expect(page.current.getComponentDescriptionStrings()).toEqual([
    'House Burger (Add Bacon + 90p, No Onion)',
    'Large Sweet Potato Fries',
    'Strawberry Shake',
  ]);

  const { menuItem, config } = addToBasket(page);
  expect(menuItem.getBasePrice(2)).toBe(6.99);
  expect(config).toMatchObject({ price: 9.39, level: 2, quantity: 3 });
  expect(Object.values(config.components).map(({ posItemId }) => posItemId)).toEqual([
    '1001',
    '1152',
    '1209',
  ]);
  expect(changesIn(config)).toEqual(['0 Onion', '1 Bacon']);
});

test('a component that only the large meal has is ordered and paid with it', () => {
  openMenu((item) => ({
    ...item,
    mealComponents: item.mealComponents?.map((component) => ({
      ...component,
      componentItemGroups: component.componentItemGroups.map((choice) => ({
        ...choice,
        componentItems:
          component.objectKey === SIDE
            ? choice.componentItems
                .filter(({ levelId }) => levelId === 2)
                .map((side) => ({ ...side, prices: [{ upsellLevelId: 2, price: 0.4 }] }))
            : choice.componentItems,
      })),
    })),
  }));
  const page = openProduct(BURGER_MEAL);
  expect([page.current.price, page.current.extraPriceForLarge]).toEqual([5.99, '1.40']);

  act(() => page.current.setSelectedLevel(2));
  expect(page.current.price).toBe(7.39);
  expect(Object.keys(addToBasket(page).config.components)).toContain(SIDE);
});

test('a line in the basket stays as it is until it is updated', () => {
  const first = openProduct(BURGER_MEAL);
  swap(first, DRINK, '1209');
  customise(first, 'MGK-1001', 'Bacon');
  const line = addToBasket(first);
  customise(first, 'MGK-1001', 'Bacon', 'Fried egg');

  const editing = openProduct(BURGER_MEAL, line);
  expect(editing.current.price).toBe(7.89);
  customise(editing, 'MGK-1001', 'Onion');
  expect(changesIn(addToBasket(editing).config)).toEqual(['0 Onion', '1 Bacon']);

  expect(changesIn(line.config)).toEqual(['1 Bacon']);
  expect(openProduct(BURGER_MEAL).current.price).toBe(5.99);
  expect(openProduct(BURGER_MEAL, line, 'gone').current.price).toBe(5.99);
});

test('another choice comes as it is sold, the same one keeps its changes', () => {
  const page = openProduct(BURGER_MEAL);
  customise(page, 'MGK-1101', 'Cheddar');
  swap(page, SIDE, '1101');
  expect(page.current.price).toBe(6.49);
  expect(page.current.getModifiersToDisplay(SIDE).added).toHaveLength(1);

  swap(page, SIDE, '1107');
  expect(page.current.price).toBe(5.99);
  swap(page, SIDE, '1101');
  expect(page.current.price).toBe(5.99);
});

test('cheese on the fries goes along when the meal goes large, and is paid once', () => {
  const page = openProduct(BURGER_MEAL);
  customise(page, 'MGK-1101', 'Cheddar');
  expect(page.current.extraPriceForLarge).toBe('1.00');

  act(() => page.current.setSelectedLevel(2));
  expect(page.current.price).toBe(7.49);
  expect(page.current.getModifierText('MGK-1151')).toBe('(Add Cheddar + 50p)');
  expect(changesIn(addToBasket(page).config)).toEqual(['1 Cheddar']);

  act(() => page.current.setSelectedLevel(1));
  expect(page.current.price).toBe(6.49);
  expect(page.current.getModifierText('MGK-1101')).toBe('(Add Cheddar + 50p)');
});

test('another level names the choices that it lacks, until they are chosen again', () => {
  openMenu((item) => ({
    ...item,
    mealComponents: item.mealComponents?.map((component) => ({
      ...component,
      componentItemGroups: component.componentItemGroups.map((choice) => ({
        ...choice,
        componentItems: choice.componentItems.flatMap((each) => {
          if (each.levelId === 1) return each;
          // Only the regular meal has the shake, and the large one has a burger without pickles.
          if (each.singleItemObjectKey.endsWith('-1209')) return [];
          const singleItemObjectKey = each.singleItemObjectKey.replace(/-1001$/, '-1008');
          return { ...each, singleItemObjectKey };
        }),
      })),
    })),
  }));
  const page = openProduct(BURGER_MEAL);
  swap(page, DRINK, '1209');
  customise(page, 'MGK-1001', 'Pickles', 'Cheddar');

  act(() => page.current.setSelectedLevel(2));
  expect(page.current.lostChoices).toEqual(['No Pickles', 'Strawberry Shake']);
  expect(page.current.getComponentDescriptionStrings()).toEqual([
    'Mushroom Melt (No Cheddar)',
    'Large Fries',
    'Large Cola',
  ]);

  act(() => page.current.setSelectedLevel(1));
  expect(page.current.lostChoices).toEqual(['No Pickles']);
  customise(page, 'MGK-1001', 'Pickles');
  expect(page.current.lostChoices).toEqual([]);
});

test('a change to one of two burgers leaves the other alone', () => {
  openMenu((item) => {
    const [main, ...others] = item.mealComponents ?? [];
    if (item.posItemId !== BURGER_MEAL) return item;
    return { ...item, mealComponents: [main, { ...main, objectKey: 'second' }, ...others] };
  });
  const page = openProduct(BURGER_MEAL);
  const { componentModifiers } = page.current.getOptionByItemObjectKey('second') ?? {};
  customise(page, componentModifiers?.modifierGroupObjectKey ?? '', 'Bacon', 'Onion');

  expect(page.current.getComponentDescriptionStrings().slice(0, 2)).toEqual([
    'House Burger',
    'House Burger (Add Bacon + 90p, No Onion)',
  ]);
  expect(page.current.price).toBe(6.89);
  const changed = changedOptions(addToBasket(page).config);
  expect(changed.map(({ componentGroupKey }) => componentGroupKey)).toEqual(['second', 'second']);
});

test('a newer menu leaves the choices and brings its prices', () => {
  const page = openProduct(BURGER_MEAL);
  swap(page, DRINK, '1209');
  customise(page, 'MGK-1001', 'Bacon', 'Onion');

  openMenu((item) => ({
    ...item,
    levels: item.levels?.map((level) => ({ ...level, price: Number(level.price) + 1 })),
  }));
  // 6.99, shake 1.00, bacon 0.90.
  expect(page.current.price).toBe(8.89);
  expect(page.current.getComponentDescriptionStrings()).toEqual([
    'House Burger (Add Bacon + 90p, No Onion)',
    'Fries',
    'Strawberry Shake',
  ]);

  openMenu((item) => ({
    ...item,
    mealComponents: item.mealComponents?.map((component) => ({
      ...component,
      componentItemGroups: component.componentItemGroups.slice(0, 1),
    })),
  }));
  expect([page.current.price, page.current.lostChoices]).toEqual([6.89, ['Strawberry Shake']]);
  expect(page.current.getComponentDescriptionStrings()).toEqual([
    'House Burger (Add Bacon + 90p, No Onion)',
    'Fries',
    'Cola',
  ]);
});

test('a newer menu leaves the edits of a line that is open', () => {
  addProduct(Number(BURGER_MEAL), 2);
  const [{ basketItemKey }] = basketSelectors.getBasketItems(store.getState());
  const { result: page } = renderHook(
    () => useMenuItem({ posItemId: BURGER_MEAL }, 1, basketItemKey),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  customise(page, 'MGK-1001', 'Bacon');

  openMenu();
  act(refreshBasket);
  const { config } = addToBasket(page);
  expect([config.quantity, changesIn(config)]).toEqual([2, ['1 Bacon']]);
});

test('a meal comes with the first drink that can be had', () => {
  const withoutCola = buildMenu('ClickAndCollect').items.filter(({ name }) => name !== 'Cola');
  act(() => sell(withoutCola));
  expect(openProduct(BURGER_MEAL).current.getComponentDescriptionStrings()).toEqual([
    'House Burger',
    'Fries',
    'Cola Zero Sugar',
  ]);
});

test('a single item has one group to customise, whatever the key', () => {
  const page = openProduct(BURGER);
  customise(page, '', 'Fried egg', 'Pickles');
  expect(page.current.price).toBe(5.3);
  expect(page.current.getModifierText(page.current.singleItemKey)).toBe(
    '(Add Fried egg + 80p, No Pickles)',
  );
});

test('says which calories are unknown, estimated or for several people', () => {
  const unknown = 'Sorry - calorie info is unavailable';
  expect(openProduct(SLAW).current.getTotalNutritionText()).toBe(unknown);

  const slawMeal = openProduct(BURGER_MEAL);
  swap(slawMeal, SIDE, SLAW);
  customise(slawMeal, 'MGK-1001', 'Bacon');
  expect(slawMeal.current.getTotalNutritionText()).toBe('*3021 kJ/722 kcal (estimated)');

  openMenu((item) => ({
    ...item,
    nutrition: item.nutrition && { ...item.nutrition, numberPerServing: 3 },
  }));
  const shared = openProduct(BURGER_MEAL);
  expect(shared.current.getTotalNutritionText(true)).toBe(
    '4029 kJ/963 kcal | Serves 3 | 1343 kJ/321 kcal per person',
  );
});

test('a product that is not on the menu is missing, not on its way', () => {
  const page = openProduct('404');
  expect(page.current).toMatchObject({ isReady: true, product: null, price: 0 });
  expect(page.current.convertToBasketItem()).toBeNull();
});

test('what a menu has again is chosen again, and missed no more', () => {
  const withoutLarge = (item: MenuProduct) => ({
    ...item,
    levels: item.levels?.filter(({ levelId }) => levelId === 1),
  });
  const page = openProduct(BURGER_MEAL);
  act(() => page.current.setSelectedLevel(2));
  const { price } = page.current;
  openMenu(withoutLarge);
  act(() => page.current.setQuantity(2));
  expect([page.current.selectedLevel, page.current.lostChoices]).toEqual([1, ['Large']]);
  openMenu();
  expect([page.current.selectedLevel, page.current.lostChoices]).toEqual([2, []]);
  expect(page.current.price).toBe(2 * price);

  // What the customer has chosen since stays.
  openMenu(withoutLarge);
  swap(page, DRINK, '1209');
  openMenu();
  expect([page.current.selectedLevel, page.current.lostChoices]).toEqual([1, []]);
  expect(page.current.getComponentDescriptionStrings()).toContain('Strawberry Shake');
});
