import { Image } from 'expo-image';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hideNativeSplash } from '#/core/platform/nativeSplash';
import { restartApp } from '#/core/platform/restartApp';
import { localizeString } from '#/core/texts/localizeString';
import { images } from '#/core/utils/images';
import { Button } from '#/ui-kit/components/Button';
import { Text } from '#/ui-kit/components/Text';

/** Stands in place of the app once it can't be drawn; only a restart leads on. */
export function ErrorView() {
  // The app may have failed before it took the launch screen away.
  useEffect(hideNativeSplash, []);

  return (
    <SafeAreaView style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={images.errorBoy} contentFit="contain" style={styles.picture} />
        <Text type="titleLarge" textAlign="center">
          {localizeString('global.noProductTitle')}
        </Text>
        <Text textAlign="center">{localizeString('global.generalError')}</Text>
      </ScrollView>
      <Button text="Restart your app" onPress={restartApp} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 16 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  picture: { width: 200, height: 200 },
});
