import type { PDFDocumentLoadingTask, PDFDocumentProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { logError } from '#/core/logging/logger';
import { LoadingWheel } from '#/core/platform/views/LoadingWheel';
import { PdfPage } from '#/core/platform/views/PdfPage.web';
import type { PdfViewProps } from '#/core/platform/views/PdfView';
import { loadWithRetries } from '#/core/time/loadWithRetries';

/**
 * Loads the library and its worker, which the library would look for at another address. The usual
 * build, in place of this legacy one, draws only in the newest browsers.
 */
async function loadLibrary() {
  // @ts-expect-error -- it has no types, and nothing to call.
  await import('pdfjs-dist/legacy/build/pdf.worker.mjs');
  return import('pdfjs-dist/legacy/build/pdf.mjs');
}

/** Draws the pages itself, as browsers on phones show no document in a frame. */
export function PdfView({ uri, onError }: PdfViewProps) {
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const [libraryFailure, setLibraryFailure] = useState<unknown>();

  function tellFailure(error: unknown) {
    logError(error);
    onError();
  }
  const fail = useEffectEvent(tellFailure);
  useEffect(() => {
    let task: PDFDocumentLoadingTask | undefined;
    let isGone = false;
    async function load() {
      const library = await loadWithRetries(loadLibrary).catch(setLibraryFailure);
      if (isGone || !library) return;
      task = library.getDocument(uri);
      setDocument(await task.promise);
    }
    load().catch((error) => {
      if (!isGone) fail(error);
    });
    return () => {
      isGone = true;
      void task?.destroy();
    };
  }, [uri]);

  // The app's code is out of date, and `lazyScreen` knows the way on.
  if (libraryFailure) throw libraryFailure;
  if (!document) return <LoadingWheel style={styles.fill} />;
  return (
    <FlatList
      data={Array.from({ length: document.numPages }, (_, index) => index + 1)}
      keyExtractor={String}
      renderItem={({ item }) => <PdfPage document={document} number={item} onError={tellFailure} />}
      initialNumToRender={2}
      windowSize={5}
      // Makes the document scrollable with the keyboard.
      tabIndex={0}
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
