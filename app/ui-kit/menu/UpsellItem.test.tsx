import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';
import { Pressable } from 'react-native';

import { testIds as counterTestIds } from '#/ui-kit/components/choices/Counter';
import { testIds, UpsellItem } from '#/ui-kit/menu/UpsellItem';
import { testIds as quantityTestIds } from '#/ui-kit/menu/UpsellQuantity';

const item = { posItemId: '1101', name: 'Fries', price: '£2.49' };

/** An upsell in a row that also adds one when it is pressed elsewhere, as on a product's page. */
function Row(looks: Partial<ComponentProps<typeof UpsellItem>>) {
  const [count, setCount] = useState(0);
  const add = () => setCount(count + 1);
  return (
    <Pressable onPress={add}>
      <UpsellItem
        item={item}
        state={{ 1101: count }}
        onAddPressed={add}
        onPlusPressed={add}
        onRemovePressed={() => setCount(count - 1)}
        addLabel="Add"
        enableAddonBorderAndTick
        {...looks}
      />
    </Pressable>
  );
}

const number = () => screen.queryByTestId(counterTestIds.currentValue);

test('the counter replaces the small button after the first one is added', () => {
  render(<Row />);
  expect(number()).toBeNull();
  expect(screen.queryByTestId(testIds.tick)).toBeNull();
  fireEvent.press(screen.getByTestId(quantityTestIds.addButton));
  expect(number()).toHaveTextContent('1');
  expect(screen.getByTestId(testIds.tick)).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId(counterTestIds.decrement));
  expect(number()).toBeNull();
});

test('the large button disappears after the first one is added, and minus at 0 adds nothing', () => {
  render(<Row showLargeAddButton />);
  fireEvent.press(screen.getByTestId(counterTestIds.decrement));
  expect(number()).toHaveTextContent('0');
  fireEvent.press(screen.getByTestId(testIds.addButton));
  expect(number()).toHaveTextContent('1');
  expect(screen.queryByTestId(testIds.addButton)).toBeNull();
});

test.each([
  [{ kJ: 1305, kcal: 312 }, '1305 kJ/312 kcal'],
  [{ kJ: 0, kcal: 0 }, 'Not known'],
  [{ kJ: 1305 }, 'Not known'],
  [undefined, 'Not known'],
])('the calories of %j', (nutrition, line) => {
  render(
    <Row
      item={{ ...item, nutrition }}
      isCaloriesAvailable
      kilojouleLabel="kJ"
      kilocalorieLabel="kcal"
      caloriesUnavailableLabel="Not known"
    />,
  );
  expect(screen.getByText(line)).toBeOnTheScreen();
});
