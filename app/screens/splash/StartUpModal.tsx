import { localizeString } from '#/core/texts/localizeString';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Spacer } from '#/ui-kit/components/layout/Spacer';
import { Modal } from '#/ui-kit/components/Modal';
import { Text } from '#/ui-kit/components/Text';

type Props = { message: string };

/** Tells why the app doesn't start; it goes when the splash has no more reason to show it. */
export function StartUpModal({ message }: Props) {
  return (
    <Modal isVisible accessibilityLabel={localizeString('global.noNetworkTitle')}>
      <CenterContainer>
        <Text type="title" textAlign="center">
          {localizeString('global.noNetworkTitle')}
        </Text>
        <Spacer mt={12} />
        <Text type="medium" textAlign="center">
          {message}
        </Text>
        <Spacer mt={16} />
      </CenterContainer>
    </Modal>
  );
}
