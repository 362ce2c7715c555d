import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { images } from '#/core/assets/images';
import { ImageBackground } from '#/core/platform/views/PlatformImage';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<{ contentStyle?: StyleProp<ViewStyle>; testID?: string }>;

/** The picture of the arcade behind an invitation to its rewards. */
export function ScreenBackground({ contentStyle = styles.content, testID, children }: Props) {
  return (
    <ImageBackground
      alt=""
      source={images.rewardSignInScreen}
      contentFit="cover"
      style={styles.screen}
      testID={testID}
    >
      <ScrollView contentContainerStyle={contentStyle}>{children}</ScrollView>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  // Until the picture is there.
  screen: { flex: 1, backgroundColor: colors.primary },
  content: {
    alignItems: 'center',
    gap: spacing.medium,
    paddingTop: 60,
    paddingHorizontal: spacing.medium,
  },
});
