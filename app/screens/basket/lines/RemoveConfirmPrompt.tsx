import { Button } from '#/ui-kit/components/buttons/Button';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';

type Props = {
  title: string;
  body: string;
  yesLabel: string;
  noLabel: string;
  onConfirm: (isConfirmed: boolean) => void;
  isVisible: boolean;
};

export const testIds = {
  yes: 'RemoveConfirmPrompt:Yes',
  no: 'RemoveConfirmPrompt:No',
} as const;

/** Asks before a line is removed together with its add-ons. */
export function RemoveConfirmPrompt({
  title,
  body,
  yesLabel,
  noLabel,
  onConfirm,
  isVisible,
}: Props) {
  const keep = () => onConfirm(false);
  return (
    <LoadingModal
      isVisible={isVisible}
      onBackButtonPress={keep}
      icon={{ name: 'newErrorOutline', color: 'error' }}
      titleText={title}
      descriptionText={body}
    >
      <Button text={yesLabel} onPress={() => onConfirm(true)} testID={testIds.yes} />
      <Button type="secondary" text={noLabel} onPress={keep} testID={testIds.no} />
    </LoadingModal>
  );
}
