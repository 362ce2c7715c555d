import { act, fireEvent } from '@testing-library/react-native';

/** Two presses before the next drawing, which must count as one. */
export function pressTwice(button: Parameters<typeof fireEvent>[0], event = 'press') {
  act(() => {
    fireEvent(button, event);
    fireEvent(button, event);
  });
}
