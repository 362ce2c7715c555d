import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Modal, testIds, type ModalType } from '#/ui-kit/components/modals/Modal';
import { testIds as headerTestIds } from '#/ui-kit/components/modals/ModalScreenHeader';

test.each<[ModalType, string, boolean]>([
  ['normal', testIds.innerModal, true],
  ['top', testIds.modalInnerTop, true],
  ['bottom', testIds.modalInnerBottom, true],
  ['wide', testIds.wideModal, true],
  ['fixedWidth', testIds.fixedWidth, true],
  ['onlyContent', testIds.onlyContentModal, false],
])('"%s" draws its box, with a header or without', (type, box, hasHeader) => {
  render(
    <Modal isVisible type={type} title="Support" onClose={jest.fn()}>
      <Text>Call us</Text>
    </Modal>,
  );
  expect(screen.getByTestId(box)).toHaveTextContent(hasHeader ? 'SupportCall us' : 'Call us');
  expect(screen.queryAllByTestId(headerTestIds.modalHeaderCloseIconTestId)).toHaveLength(
    hasHeader ? 1 : 0,
  );
});

test.each<[string, ModalType, object, string, boolean]>([
  ['a sheet', 'normal', { margin: 0, justifyContent: 'flex-end' }, testIds.innerModal, true],
  ['a drawer', 'bottom', { margin: 0 }, testIds.modalInnerBottom, true],
  ['a dialog', 'normal', {}, testIds.innerModal, false],
])('the phone’s bar covers nothing of %s', (_, type, style, box, isAtEdge) => {
  const heightOfBar = 34;
  const paddingWith = (bottom: number) => {
    render(
      <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom }}>
        <Modal isVisible type={type} style={style} />
      </SafeAreaInsetsContext>,
    );
    const { paddingBottom, padding } = StyleSheet.flatten(screen.getByTestId(box).props.style);
    return paddingBottom ?? padding;
  };
  expect(paddingWith(heightOfBar) - paddingWith(0)).toBe(isAtEdge ? heightOfBar : 0);
});

test.each([
  ['onClose', { onClose: true }, 'onClose'],
  ['onBackdropPress', { onBackdropPress: true }, 'onBackdropPress'],
  [
    'its own',
    { onClose: true, onBackdropPress: true, onBackButtonPress: true },
    'onBackButtonPress',
  ],
])('the way back closes with %s', (_, given, expected) => {
  const called = jest.fn();
  const handlers = Object.fromEntries(Object.keys(given).map((name) => [name, () => called(name)]));
  render(
    <Modal isVisible {...handlers}>
      <Text>Call us</Text>
    </Modal>,
  );
  fireEvent(screen.getByText('Call us'), 'accessibilityEscape');
  expect(called.mock.calls).toEqual([[expected]]);
});
