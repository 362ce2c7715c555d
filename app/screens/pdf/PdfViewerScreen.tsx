import { useState } from 'react';

import { PdfView } from '#/core/platform/views/PdfView';
import type { ScreenNames } from '#/core/ScreenNames';
import { useGoBack } from '#/navigation/actions/useGoBack';
import { ScreenFailure } from '#/navigation/lazyScreen';
import type { ScreenProps } from '#/navigation/routeParams';
import { ModalScreen } from '#/ui-kit/components/modals/ModalScreen';

/** A document over the screen that asked for it. */
export function PdfViewerScreen({ route }: ScreenProps<ScreenNames.pdfViewer>) {
  const { uri, title, onError } = route.params;
  const goBack = useGoBack();
  const [hasFailed, setHasFailed] = useState(false);

  function showFailure() {
    setHasFailed(true);
    onError?.();
  }

  return (
    <ModalScreen type="wide" title={title} onClose={goBack}>
      {hasFailed ? (
        <ScreenFailure onTryAgain={() => setHasFailed(false)} />
      ) : (
        <PdfView uri={uri} onError={showFailure} />
      )}
    </ModalScreen>
  );
}
