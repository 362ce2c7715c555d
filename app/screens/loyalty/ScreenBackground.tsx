import { ImageBackground } from 'expo-image';
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { images } from '#/core/utils/images';
import { colors } from '#/ui-kit/theme/theme';

/** The arcade behind the screens on the way to a friend's reward. */
export function ScreenBackground({ children, testID }: PropsWithChildren<{ testID?: string }>) {
  return (
    <ImageBackground
      source={images.rewardSignInScreen}
      contentFit="cover"
      style={styles.screen}
      testID={testID}
    >
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  // Until the picture is there.
  screen: { flex: 1, backgroundColor: colors.primary },
  content: { alignItems: 'center', gap: 16, paddingTop: 60, paddingHorizontal: 16 },
});
