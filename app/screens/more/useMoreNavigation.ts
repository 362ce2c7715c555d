import { useNavigation } from '@react-navigation/native';

import type { TextPath } from '#/core/config/settingPaths';
import { ScreenNames } from '#/core/ScreenNames';
import { showWebView } from '#/navigation/actions/showWebView';
import { useMemberCheck } from '#/navigation/actions/useMemberCheck';
import { useOpenQrCode } from '#/navigation/actions/useOpenQrCode';
import { useWhenOnline } from '#/notices/useWhenOnline';

/** The ways out of the More tab's menu, with what each needs: a member, or a connection. */
export function useMoreNavigation() {
  const navigation = useNavigation();
  const { checkMember } = useMemberCheck();
  const openQrCode = useOpenQrCode();
  const whenOnline = useWhenOnline();

  return {
    whenOnline,

    /** Opens a screen for members only, now or after the sign-in; says whether it is open now. */
    openForMember(screen: ScreenNames): boolean {
      const isMember = checkMember(() =>
        navigation.navigate(ScreenNames.signUp, { replaceScreen: screen }),
      );
      if (isMember) navigation.navigate(screen as never);
      return isMember;
    },

    openQrCode,

    openPage: (titleKey: string, link: TextPath) =>
      whenOnline(() => showWebView(navigation, titleKey, link)),
  };
}
