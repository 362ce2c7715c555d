import { fireEvent, render, screen } from '@testing-library/react-native';

import { MenuError } from '#/core/logging/errorCodes';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { ProductImage } from '#/ui-kit/menu/ProductImage';

test.each([
  [{ path: '/own.svg', productImage: 'https://b/b.svg' }, '/own.svg'],
  [{ path: '', productImage: 'https://b/b.svg' }, 'https://b/b.svg'],
  [
    { productImage: 'items/cola.svg' },
    expect.stringMatching(/fit-in\/292.5x109\/items\/cola.svg$/),
  ],
])('the address of the picture for %j', (names, uri) => {
  render(<ProductImage {...names} width={292.5} height={109} testID="picture" />);
  expect(screen.getByTestId('picture')).toHaveProp('source', [{ uri }]);
});

test('a picture that fails to load is reported by its address', () => {
  const addError = jest.spyOn(monitoring, 'addError');
  render(<ProductImage path="/gone.svg" width={10} height={10} testID="picture" />);
  fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: { error: 'Not found' } });
  expect(addError).toHaveBeenCalledWith('image load fail', 'custom', expect.anything(), {
    native: { custom_error_code: MenuError.ProductImageLoadFail },
    app_details: { imageURL: '/gone.svg' },
  });
});
