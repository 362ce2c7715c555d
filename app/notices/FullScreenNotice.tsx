import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hideNativeSplash } from '#/core/platform/screen/nativeSplash';
import type { Picture } from '#/core/platform/views/pictures';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

type Props = {
  picture: Picture;
  title: string;
  message: string;
  buttonText: string;
  onPress: () => void;
  testID?: string;
  buttonTestID?: string;
};

/** Replaces the whole app; its button is the only way on. */
export function FullScreenNotice({
  picture,
  title,
  message,
  buttonText,
  onPress,
  testID,
  buttonTestID,
}: Props) {
  const maxHeight = useMaxPictureHeight();

  // This may be the first view that the app shows.
  useEffect(hideNativeSplash, []);

  return (
    <SafeAreaView style={styles.screen} testID={testID}>
      <ScrollView contentContainerStyle={styles.content}>
        <PlatformImage
          alt=""
          source={picture}
          contentFit="contain"
          style={[styles.picture, { maxHeight }]}
        />
        <Text type="titleLarge" accessibilityRole="header" aria-level={1} textAlign="center">
          {title}
        </Text>
        <Text textAlign="center">{message}</Text>
      </ScrollView>
      <Button text={buttonText} onPress={onPress} testID={buttonTestID} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: spacing.medium, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.large,
    paddingVertical: spacing.large,
  },
  picture: { width: 240, height: 240 },
});
