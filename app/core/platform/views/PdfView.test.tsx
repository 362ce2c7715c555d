import { render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

import { PdfView } from '#/core/platform/views/PdfView';

type Props = { source: { cache: boolean }; onError: () => void };

/** As on a phone that has kept a web page in place of the document. */
function MockPdf({ source, onError }: Props) {
  // The library, too, only looks at its first source while the address stays the same.
  const [{ cache }] = useState(source);
  useEffect(() => {
    if (cache) onError();
  }, [cache, onError]);
  return cache ? null : <Text>Allergens</Text>;
}

jest.mock('react-native-pdf', () => ({
  __esModule: true,
  default: (props: Props) => <MockPdf {...props} />,
}));

test('a document that was kept broken is asked for anew', () => {
  const onError = jest.fn();
  render(<PdfView uri="https://vexa.example/nutrition.pdf" onError={onError} />);
  expect(screen.getByText('Allergens')).toBeOnTheScreen();
  expect(onError).not.toHaveBeenCalled();
});
