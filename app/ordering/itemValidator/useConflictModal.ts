import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { linkNames, modalNames } from '#/core/analytics/vocabularies';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ChangedYourMindData } from '#/ordering/itemValidator/ChangedYourMindModal';
import { usePrompt } from '#/ordering/itemValidator/usePrompt';

const questions = {
  changeReward: {
    screen: ScreenNames.promptChangeReward,
    title: 'rewards.errorTitle',
    message: 'rewards.errorMessage',
    button: 'rewards.errorButtonReward',
  },
  changeOffer: {
    screen: ScreenNames.promptRemoveOffer,
    title: 'offers.errorTitle',
    message: 'offers.errorMessage',
    button: 'offers.errorButtonOffer',
  },
  removeDiscount: {
    screen: ScreenNames.promptRemoveOffer,
    title: 'offers.errorTitle',
    message: 'offers.errorMessageDiscount',
    button: 'offers.errorButtonDiscount',
  },
} as const;

/** Asks whether something in the basket may make way for what was pressed. */
export function useConflictModal() {
  const { trackEvent, trackScreenView, trackPreviousScreenView } = useEventTracker();
  const { isVisible, show, hide, onModalHide } = usePrompt();
  const [modalData, setModalData] = useState<ChangedYourMindData>();

  function ask(
    name: keyof typeof questions,
    onConfirm: () => void,
    onAnswer?: (isYes: boolean) => void,
  ) {
    const { screen, title, message, button } = questions[name];
    trackScreenView(screen);
    setModalData({
      title: localizeString(title),
      message: localizeString(message),
      buttonText: localizeString(button),
      onButtonPress() {
        onAnswer?.(true);
        hide(onConfirm);
      },
      closeModal() {
        onAnswer?.(false);
        trackPreviousScreenView();
        hide();
      },
      onModalHide,
    });
    show();
  }

  function askToRemoveDiscount(onConfirm: () => void) {
    const modal = { modal_screen_name: modalNames.warningDiscountInBasket };
    trackEvent(events.popupView, { detailed_msg: questions.removeDiscount.message, ...modal });
    ask('removeDiscount', onConfirm, (isYes) =>
      trackEvent(events.linkClicked, {
        link_name: isYes
          ? linkNames.warningDiscountInBasketContinue
          : linkNames.warningDiscountInBasketCancel,
        detailed_msg: questions.removeDiscount.button,
        ...modal,
      }),
    );
  }

  return {
    modalData,
    isModalVisibile: isVisible,
    askToChangeReward: (onConfirm: () => void) => ask('changeReward', onConfirm),
    askToChangeOffer: (onConfirm: () => void) => ask('changeOffer', onConfirm),
    askToRemoveDiscount,
  };
}
