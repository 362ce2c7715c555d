import type { PDFDocumentLoadingTask, PDFDocumentProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { LoadingWheel } from '#/core/platform/views/LoadingWheel';
import { PdfPage } from '#/core/platform/views/PdfPage.web';
import type { PdfViewProps } from '#/core/platform/views/PdfView';
import { loadWithRetries } from '#/core/time/loadWithRetries';

/** Loads the library and its worker, which the library would look for at another address. */
async function loadLibrary() {
  // @ts-expect-error -- it has no types, and nothing to call.
  await import('pdfjs-dist/build/pdf.worker.mjs');
  return import('pdfjs-dist');
}

/** Draws the pages itself, as browsers on phones show no document in a frame. */
export function PdfView({ uri, onError }: PdfViewProps) {
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const [hasFailed, setHasFailed] = useState(false);

  const fail = useEffectEvent(() => {
    setHasFailed(true);
    onError?.();
  });
  useEffect(() => {
    let task: PDFDocumentLoadingTask | undefined;
    let isGone = false;
    async function load() {
      const { getDocument } = await loadWithRetries(loadLibrary);
      if (isGone) return;
      task = getDocument(uri);
      setDocument(await task.promise);
    }
    load().catch(() => {
      if (!isGone) fail();
    });
    return () => {
      isGone = true;
      void task?.destroy();
    };
  }, [uri]);

  if (hasFailed) return <View style={styles.fill} />;
  if (!document) return <LoadingWheel style={styles.fill} />;
  return (
    <FlatList
      data={Array.from({ length: document.numPages }, (_, index) => index + 1)}
      keyExtractor={String}
      renderItem={({ item }) => <PdfPage document={document} number={item} />}
      initialNumToRender={2}
      windowSize={5}
      // Makes the document scrollable with the keyboard.
      tabIndex={0}
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
