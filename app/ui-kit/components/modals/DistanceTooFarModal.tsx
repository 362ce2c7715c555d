import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { ModalBody } from '#/ui-kit/components/modals/ModalBody';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { displayModal: boolean; closeModal: () => void };

export const testIds = { gotItButton: 'DistanceTooFarModal:GotItButton' } as const;

/** Tells the customer that the map pin is too far from the address. */
export function DistanceTooFarModal({ displayModal, closeModal }: Props) {
  const title = localizeString('userLocationDetails.distanceWarningTitle');
  return (
    <Modal isVisible={displayModal} onBackdropPress={closeModal} accessibilityLabel={title}>
      <ModalBody>
        <Text type="title" textAlign="center" accessibilityRole="header">
          {title}
        </Text>
        <Text type="medium" textAlign="center">
          {localizeString('userLocationDetails.distanceWarning')}
        </Text>
        <Button
          text={localizeString('userLocationDetails.distanceWarningButton')}
          onPress={closeModal}
          testID={testIds.gotItButton}
        />
      </ModalBody>
    </Modal>
  );
}
