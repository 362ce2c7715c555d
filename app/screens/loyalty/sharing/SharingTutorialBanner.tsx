import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { images } from '#/core/assets/images';
import { parseTutorial } from '#/core/assets/parseTutorial';
import { useConfig } from '#/core/config/ConfigProvider';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useTimedView } from '#/screens/loyalty/sharing/useTimedView';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** Tells members for some days that rewards can be shared, and leads to how. */
export function SharingTutorialBanner() {
  const { isRewardSharingAvailable, rewardShareTutorialVisibilityDuration, tutorials } =
    useConfig();
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { showView, expireView } = useTimedView(
    'SharingTutorialBanner',
    rewardShareTutorialVisibilityDuration,
  );
  if (!showView || !isRewardSharingAvailable) return null;

  function close() {
    void expireView();
    trackEvent(events.share_tutorial_close);
  }

  function start() {
    navigate(ScreenNames.tutorial, { config: parseTutorial(tutorials, 'rewardShare') });
    trackEvent(events.share_tutorial_start);
  }

  return (
    <View style={styles.banner}>
      <View style={styles.top}>
        <View style={styles.side} />
        <PlatformImage alt="" source={images.rewards} contentFit="contain" style={styles.logo} />
        <View style={[styles.side, styles.close]}>
          <Icon
            name="modalSmallClose"
            colorName="white"
            size={20}
            accessibilityLabel={localizeString('basket.close')}
            onPress={close}
          />
        </View>
      </View>
      <Text type="subtitle" color="white" textAlign="center" numberOfLines={3}>
        {localizeString('sharingTutorialBanner.bannerText')}
      </Text>
      <Button
        type="tertiary"
        size="small"
        text={localizeString('sharingTutorialBanner.startTutorial')}
        onPress={start}
        pressStyle={{ backgroundColor: colors.ivory }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    gap: spacing.small,
    padding: spacing.medium,
    backgroundColor: colors.black,
  },
  top: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  side: { flex: 1 },
  close: { alignItems: 'flex-end' },
  logo: { width: 140, height: 50 },
});
