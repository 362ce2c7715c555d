import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { assetGroups } from '#/core/assets/assets';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useProtectedScreen } from '#/navigation/actions/useProtectedScreen';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { useAssets } from '#/providers/AssetProvider';
import { Button } from '#/ui-kit/components/buttons/Button';
import { ScreenArea } from '#/ui-kit/components/layout/ScreenArea';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** The route of the tab that shows it, to which a sign-in leads back. */
  screenName: typeof ScreenNames.recentOrders;
};

export const testIds = {
  message: 'Text:SignInToSeeYourOrdersHere',
  signInButton: 'Button:SignInButton',
} as const;

/** Stands in for a member's screen while nobody is signed in. */
export function LoggedOutScreen({ screenName }: Props) {
  const { navigate } = useNavigation();
  const { getAsset } = useAssets();
  const { getIsOkToProceed } = useProtectedScreen();
  const whenOnline = useWhenOnline();
  const background = getAsset(assetGroups.backgrounds, 'Recents');

  function signIn() {
    const { isLoggedIn, isVerified } = getIsOkToProceed();
    if (!isLoggedIn) navigate(ScreenNames.signUp, { replaceScreen: screenName });
    else if (isVerified) navigate(screenName);
  }

  return (
    <ScreenArea style={styles.screen}>
      {background ? (
        <PlatformImage
          alt=""
          source={background}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <Text type="title" color="white" textAlign="center" testID={testIds.message}>
        {localizeString('recents.signInMessage')}
      </Text>
      <View style={styles.button}>
        <Button
          type="secondary"
          text={localizeString('recents.signIn')}
          onPress={() => whenOnline(signIn)}
          testID={testIds.signInButton}
        />
      </View>
    </ScreenArea>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.large,
    padding: spacing.medium,
    // Until the picture is there.
    backgroundColor: colors.secondary,
  },
  button: { width: 300, maxWidth: '100%' },
});
