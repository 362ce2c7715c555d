import { localizeString } from '#/core/texts/localizeString';
import { PromptModal } from '#/ordering/itemValidator/PromptModal';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';

/** "changeToCollect" if the promotion can't be delivered, else "changeToDelivery". */
export type ModeChange = 'changeToCollect' | 'changeToDelivery';

type Props = {
  isVisible: boolean;
  modalType: ModeChange;
  /** The change is under way. */
  isProcessing: boolean;
  onContinue: () => void;
  onChange: () => void;
  /** Closes it without an answer. */
  onLinkOpen: () => void;
  onModalHide: () => void;
};

export const ChangeModalTestId = 'ChangeOrderChannelModal:Modal';
export const ContinueBtnTestId = 'ChangeOrderChannelModal:Continue';
export const ChangeBtnTestId = 'ChangeOrderChannelModal:Change';

const questions = {
  changeToCollect: {
    title: 'rewards.collectionChangeTitle',
    description: 'rewards.collectionChangeDescription',
    continue: 'rewards.collectionContinue',
    change: 'rewards.collectionChange',
  },
  changeToDelivery: {
    title: 'rewards.deliveryChangeTitle',
    description: 'rewards.deliveryChangeDescription',
    continue: 'rewards.deliveryErrorContinue',
    change: 'rewards.deliveryErrorChange',
  },
} as const;

/** Asks whether to start anew in the other order mode for a reward or offer. */
export function ChangeOrderChannelModal({
  isVisible,
  modalType,
  isProcessing,
  onContinue,
  onChange,
  onLinkOpen,
  onModalHide,
}: Props) {
  const question = questions[modalType];
  const [title, description] = (
    isProcessing
      ? ['findARestaurant.gettingYouReadyHeader', 'findARestaurant.gettingYouReadyBody']
      : [question.title, question.description]
  ).map((key) => localizeString(key));

  return (
    <PromptModal
      isVisible={isVisible}
      isMobile
      onLinkOpen={onLinkOpen}
      onModalHide={onModalHide}
      accessibilityLabel={title}
      testID={ChangeModalTestId}
    >
      <Text type="title" textAlign="center" accessibilityRole="header">
        {title}
      </Text>
      {isProcessing ? (
        <CenterContainer>
          <Spinner colorName="success" size={100} />
        </CenterContainer>
      ) : null}
      <Text type="medium" textAlign="center">
        {description}
      </Text>
      {isProcessing ? null : (
        <>
          <Button
            text={localizeString(question.change)}
            onPress={onChange}
            testID={ChangeBtnTestId}
          />
          <Button
            type="secondary"
            text={localizeString(question.continue)}
            onPress={onContinue}
            testID={ContinueBtnTestId}
          />
        </>
      )}
    </PromptModal>
  );
}
