import { PdfView } from '#/core/platform/views/PdfView';
import type { ScreenNames } from '#/core/ScreenNames';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import { ModalScreen } from '#/ui-kit/components/modals/ModalScreen';

/** A document over the screen that asked for it. */
export function PdfViewerScreen({ route }: ScreenProps<ScreenNames.pdfViewer>) {
  const { uri, title, onError } = route.params;
  const goBack = useGoBack();
  return (
    <ModalScreen type="wide" title={title} onClose={goBack}>
      <PdfView uri={uri} onError={onError} />
    </ModalScreen>
  );
}
