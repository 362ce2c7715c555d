import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import {
  AnimatedModal,
  testIds,
  type AnimatedModalProps,
} from '#/ui-kit/components/modals/AnimatedModal';

const onModalShow = jest.fn();
const onModalHide = jest.fn();

function modal(isVisible: boolean, props: Partial<AnimatedModalProps> = {}) {
  return (
    <AnimatedModal
      isVisible={isVisible}
      onModalShow={onModalShow}
      onModalHide={onModalHide}
      {...props}
    >
      {props.children ?? <Text>Hello</Text>}
    </AnimatedModal>
  );
}

/** A modal on its way out is still to be seen, but screen readers are back at the screen. */
const closing = { includeHiddenElements: true };

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('reports when it has opened and when it has closed, and nothing while it stays hidden', () => {
  render(modal(false));
  pass(1000);
  expect(onModalHide).not.toHaveBeenCalled();

  screen.rerender(modal(true));
  expect(screen.getByText('Hello')).toBeOnTheScreen();
  expect(onModalShow).not.toHaveBeenCalled();
  pass(1000);
  expect(onModalShow).toHaveBeenCalledTimes(1);

  screen.rerender(modal(false));
  expect(screen.getByText('Hello', closing)).toBeOnTheScreen();
  pass(1000);
  expect(screen.queryByText('Hello')).toBeNull();
  expect(onModalHide).toHaveBeenCalledTimes(1);
});

test('follows the last change when it is shown and hidden quickly', () => {
  render(modal(true));
  for (const isVisible of [false, true, false, true]) {
    pass(100);
    screen.rerender(modal(isVisible));
  }
  pass(1000);
  expect(screen.getByText('Hello')).toBeOnTheScreen();
  expect(onModalShow).toHaveBeenCalledTimes(1);
  expect(onModalHide).not.toHaveBeenCalled();
});

test('stays open while its content changes, and reports nothing after unmounting', () => {
  render(modal(true));
  pass(200);
  screen.rerender(modal(true, { children: <Text>Saved</Text> }));
  pass(200);
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  expect(onModalShow).toHaveBeenCalledTimes(1);

  screen.unmount();
  pass(1000);
  expect(onModalHide).not.toHaveBeenCalled();
});

test('ignores presses while it closes', () => {
  const onPress = jest.fn();
  const props = { onBackdropPress: onPress, children: <Text onPress={onPress}>Pay</Text> };
  render(modal(true, props));
  fireEvent.press(screen.getByText('Pay'));
  fireEvent.press(screen.getByTestId(testIds.backdrop));
  expect(onPress).toHaveBeenCalledTimes(2);

  screen.rerender(modal(false, props));
  fireEvent.press(screen.getByText('Pay', closing));
  fireEvent.press(screen.getByTestId(testIds.backdrop, closing));
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('content that is slow to draw waits for the end of the animation', () => {
  render(modal(true, { hideModalContentWhileAnimating: true }));
  expect(screen.queryByText('Hello')).toBeNull();
  pass(1000);
  expect(screen.getByText('Hello')).toBeOnTheScreen();
});
