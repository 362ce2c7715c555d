import { render, screen } from '@testing-library/react-native';

import { AppWrapper } from '#/AppWrapper';

test('opens', () => {
  render(<AppWrapper />);
  expect(screen.getByText('Vexa')).toBeTruthy();
});
