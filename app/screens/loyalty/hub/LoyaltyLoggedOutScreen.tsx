import { useNavigation } from '@react-navigation/native';
import { ImageBackground } from 'expo-image';
import { ScrollView, StyleSheet } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { images } from '#/core/utils/images';
import { useWhenOnline } from '#/screens/loyalty/hub/useWhenOnline';
import { RewardSignInScreen } from '#/screens/loyalty/RewardSignInScreen';
import { colors } from '#/ui-kit/theme/theme';

/** Shows a guest what there is to win, and leads by a sign-in back to the hub. */
export function LoyaltyLoggedOutScreen() {
  const { navigate } = useNavigation();
  const whenOnline = useWhenOnline();
  return (
    <ImageBackground
      alt=""
      source={images.rewardSignInScreen}
      contentFit="cover"
      style={styles.screen}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <RewardSignInScreen
          title={localizeString('loyalty.rewardsTitle')}
          subTitle={localizeString('loyalty.rewardsSubTitle')}
          description={localizeString('loyalty.rewardsDescription')}
          buttonText={localizeString('loyalty.rewardsSignUpButtonText')}
          onPress={() =>
            whenOnline(() =>
              navigate(ScreenNames.signUp, { replaceScreen: ScreenNames.rewardsAndOffers }),
            )
          }
        />
      </ScrollView>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  // Until the picture is there.
  screen: { flex: 1, backgroundColor: colors.primary },
  content: { flexGrow: 1, justifyContent: 'center', padding: 16 },
});
