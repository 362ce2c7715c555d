import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

import { LoadingWheel } from '#/core/platform/views/LoadingWheel';

export type PdfViewProps = {
  uri: string;
  /** Called when the document can't be loaded or drawn. */
  onError: () => void;
};

const oneDay = 86_400;

/** Shows a document from the network, and keeps it on the phone for a day. */
export function PdfView({ uri, onError }: PdfViewProps) {
  // Whatever the server answered is kept, such as a web page while it was out of order.
  const [isKeptFileBad, setIsKeptFileBad] = useState(false);
  return (
    <Pdf
      // It looks at a changed source only if the address differs.
      key={String(isKeptFileBad)}
      source={{ uri, cache: !isKeptFileBad, expiration: oneDay }}
      // By default the library accepts any certificate, so anybody could pose as the server.
      trustAllCerts={false}
      renderActivityIndicator={() => <LoadingWheel />}
      onError={isKeptFileBad ? onError : () => setIsKeptFileBad(true)}
      style={styles.document}
    />
  );
}

const styles = StyleSheet.create({ document: { flex: 1, backgroundColor: 'transparent' } });
