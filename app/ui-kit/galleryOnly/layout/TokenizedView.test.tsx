import { render, screen } from '@testing-library/react-native';

import { TokenizedView } from '#/ui-kit/galleryOnly/layout/TokenizedView';

test('accepts only names from the theme', () => {
  const padding: object = { paddingTop: 16, marginLeft: 'constructor' };
  render(<TokenizedView padding="medium" backgroundColor="lightGray" testId="view" {...padding} />);
  const view = screen.getByTestId('view');
  expect(view).toHaveStyle({ padding: 16, backgroundColor: '#E3E3E3' });
  expect(view.props.style).not.toHaveProperty('paddingTop');
  expect(view.props.style).not.toHaveProperty('marginLeft');
});
