import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';

import {
  AutocompleteDropdownWrapper,
  type AutocompleteController,
} from '#/ui-kit/components/inputs/AutocompleteDropdownWrapper';

const lookUp = jest.fn();
const select = jest.fn();
const field = createRef<AutocompleteController>();

function show(...titles: string[]) {
  render(
    <AutocompleteDropdownWrapper
      ref={field}
      placeholder="Postcode"
      items={titles.map((title, index) => ({ id: String(index), title }))}
      renderItem={({ title }) => <Text>{title}</Text>}
      onChangeText={lookUp}
      onSelectItem={select}
      onClearIconPress={() => {}}
      suggestionsListMaxHeight={200}
    />,
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Postcode'), text);
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('looks up the typed text when typing pauses', () => {
  show();
  type('SA1');
  wait(599);
  type('SA1 1AA');
  wait(599);
  expect(lookUp).not.toHaveBeenCalled();
  wait(1);
  expect(lookUp.mock.calls).toEqual([['SA1 1AA']]);
});

test.each([
  ['a choice', () => fireEvent.press(screen.getByText('High Street'))],
  ['the cross', () => fireEvent.press(screen.getByLabelText('Clear'))],
  ['a text that the app puts there', () => act(() => field.current?.setText('High Street 1'))],
  ['leaving', () => screen.unmount()],
])('%s cancels a waiting look-up', (_, end) => {
  show('High Street');
  type('SA1 1AA');
  end();
  wait(1000);
  expect(lookUp).not.toHaveBeenCalled();
});

test('a choice closes the list, unless its handler opens it again', () => {
  show('High Street');
  fireEvent(screen.getByPlaceholderText('Postcode'), 'focus');
  select.mockImplementationOnce(() => field.current?.open());
  fireEvent.press(screen.getByText('High Street'));
  expect(select).toHaveBeenCalledWith({ id: '0', title: 'High Street' });
  fireEvent.press(screen.getByText('High Street'));
  expect(screen.queryByText('High Street')).toBeNull();
});
