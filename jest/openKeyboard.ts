import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { DeviceEventEmitter, KeyboardAvoidingView } from 'react-native';

const keyboardHeight = 300;

/** Opens the keyboard, and returns the queries for what stays above it. */
export async function openKeyboard() {
  const view = screen.UNSAFE_getByType(KeyboardAvoidingView);
  const [frame] = view.findAll(({ type }) => typeof type === 'string');
  const layout = { x: 0, y: 0, width: 390, height: 844 };
  const screenY = layout.height + Number(view.props.keyboardVerticalOffset) - keyboardHeight;
  await act(async () => {
    fireEvent(frame, 'layout', { persist() {}, nativeEvent: { layout } });
    DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates: { screenY } });
  });
  expect(frame).toHaveStyle({ paddingBottom: keyboardHeight });
  return within(frame);
}
