import { useNavigation } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { useMemberCheck } from '#/navigation/actions/useMemberCheck';
import { useQrModalContext } from '#/providers/QrModalProvider';

/** Opens the member's QR code; a guest signs in first. */
export function useOpenQrCode() {
  const { navigate } = useNavigation();
  const { checkMember } = useMemberCheck();
  const { showQrCode } = useQrModalContext();

  return function openQrCode() {
    const isMember = checkMember(() =>
      navigate(ScreenNames.signUp, { goBack: true, onLoginComplete: showQrCode }),
    );
    if (isMember) showQrCode();
  };
}
