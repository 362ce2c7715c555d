import { localizeString } from '#/core/texts/localizeString';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';

type Props = {
  /** Asks for the cards again. */
  onPress: () => void;
};

export const testIds = { toast: 'ToastMessage:SavedCardsErrorToast' } as const;

/** Tells at the checkout that the saved cards are missing. */
export function SavedCardsErrorToast({ onPress }: Props) {
  return (
    <ToastMessage
      type="warning"
      text={localizeString('checkout.fetchSavedCardsErrorMessage')}
      ctaIcon="arrowRight"
      ctaIconColor="black"
      onCtaIconPress={onPress}
      testID={testIds.toast}
    />
  );
}
