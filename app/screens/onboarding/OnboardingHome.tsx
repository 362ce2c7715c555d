import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { Button } from '#/ui-kit/components/buttons/Button';
import { KeyboardAvoidingView } from '#/ui-kit/components/inputs/KeyboardAvoidingView';
import { KeyboardToggleWithFade } from '#/ui-kit/components/inputs/KeyboardToggleWithFade';
import { Text } from '#/ui-kit/components/texts/Text';
import { KeyboardCloser } from '#/ui-kit/forms/KeyboardCloser';
import { verticalScale } from '#/ui-kit/theme/scale';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const OnBoardingHomeTestId = 'OnboardingHome';

export const testIds = {
  onboardingUseMyLocation: 'OnboardingHome:UseMyLocation',
  onboardingSearchTownButton: 'OnboardingHome:button',
} as const;

/** The first screen that a new customer sees; it leads to the choice of a restaurant. */
export function OnboardingHome() {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const whenOnline = useWhenOnline();

  const findRestaurant = () => navigate(ScreenNames.findARestaurant, { isOnboarding: true });

  function useMyLocation() {
    trackEvent(events.onboardingUseLocation);
    trackEvent(events.onboardingUseLocation, { actionName: actions.onboarding.findARestaurant });
    whenOnline(findRestaurant);
  }

  function enterLocation() {
    trackEvent(events.onboardingManualEnter);
    findRestaurant();
  }

  return (
    <SafeAreaView style={styles.screen} testID={OnBoardingHomeTestId}>
      <KeyboardCloser style={styles.screen}>
        <KeyboardAvoidingView keyboardVerticalOffset={0} style={styles.content}>
          <View style={styles.header}>
            <KeyboardToggleWithFade>
              <Text
                type="titleLarge"
                accessibilityRole="header"
                aria-level={1}
                textAlign="center"
                style={styles.title}
              >
                {localizeString('onboardingHome.headerText')}
              </Text>
            </KeyboardToggleWithFade>
          </View>
          <PlatformImage
            alt=""
            source={images.chooseLocation}
            contentFit="contain"
            // In sight at once: the browser needn't find out first where it lies.
            loading="eager"
            style={styles.picture}
          />
          <Button
            text={localizeString('onboardingHome.useMyLocationButton')}
            onPress={useMyLocation}
            testID={testIds.onboardingUseMyLocation}
          />
          <Text type="large" fontWeight={700} style={styles.or}>
            {localizeString('onboardingHome.or')}
          </Text>
          <Button
            type="secondary"
            text={localizeString('onboardingHome.searchPlaceholder')}
            onPress={enterLocation}
            testID={testIds.onboardingSearchTownButton}
          />
        </KeyboardAvoidingView>
      </KeyboardCloser>
      <View style={styles.blocks}>
        <View style={styles.block} />
        <View style={styles.block} />
        <View style={styles.block} />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: spacing.medium,
    // In a low window, the blocks would cover the last button.
    paddingBottom: spacing.medium,
  },
  header: { width: '98%', marginTop: verticalScale(60) },
  title: { fontSize: 42, lineHeight: 42 },
  picture: { flexShrink: 1, width: '100%', aspectRatio: 1 / 0.63, marginBottom: verticalScale(27) },
  or: { fontSize: 18, marginVertical: 10 },
  blocks: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: spacing.medium,
  },
  block: { width: 16, height: 12, backgroundColor: colors.secondary },
});
