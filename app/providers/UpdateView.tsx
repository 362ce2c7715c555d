import { Image } from 'expo-image';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { logError } from '#/core/logging/logger';
import { links } from '#/core/platform/links';
import { hideNativeSplash } from '#/core/platform/nativeSplash';
import { platformName } from '#/core/platform/platformName';
import { localizeString } from '#/core/texts/localizeString';
import { images } from '#/core/utils/images';
import { Button } from '#/ui-kit/components/Button';
import { Text } from '#/ui-kit/components/Text';
import { colors } from '#/ui-kit/theme/theme';

export const testIds = {
  updateView: 'UpdateApp:View',
  updateButton: 'UpdateApp:Button',
} as const;

const storeLinks = { ios: 'links.appStore', android: 'links.playStore', web: null } as const;

async function openStore() {
  const link = storeLinks[platformName];
  if (link) await links.openURL(EnvUtils.getEnvParamOrThrow(link));
}

/** Leads to the app store, and nowhere else. */
export function UpdateView() {
  const { trackEvent } = useEventTracker();

  useEffect(hideNativeSplash, []);
  useEffect(() => trackEvent(events.forceUpdateRendered), [trackEvent]);

  function update() {
    trackEvent(events.forceUpdateCTAClicked, { platform: platformName });
    openStore().catch(logError);
  }

  return (
    <SafeAreaView style={styles.screen} testID={testIds.updateView}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={images.appUpdate} contentFit="contain" style={styles.picture} />
        <Text type="titleLarge" accessibilityRole="header" textAlign="center">
          {localizeString('global.appNeedsUpdating')}
        </Text>
        <Text textAlign="center">{localizeString('global.appNeedsUpdatingMessage')}</Text>
      </ScrollView>
      <Button
        text={localizeString('global.appNeedsUpdatingAppStore')}
        onPress={update}
        testID={testIds.updateButton}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 16, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingVertical: 48,
  },
  picture: { width: 240, height: 240 },
});
