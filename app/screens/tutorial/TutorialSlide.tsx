import { memo, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getAspectRatio } from '#/core/assets/getAspectRatio';
import { images } from '#/core/assets/images';
import type { TutorialSlideContent } from '#/core/assets/parseTutorial';
import type { Picture } from '#/core/platform/views/pictures';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { ScaleView } from '#/screens/tutorial/ScaleView';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

type Props = { item: TutorialSlideContent };

// In a low window, smaller texts couldn't be read; the slide scrolls there.
const factor = Math.max(0.75, new ScaleView(390, 844).scaleFitScreen(1));

type PictureName = Exclude<keyof typeof images, 'startup'>;

const isPictureName = (name = ''): name is PictureName =>
  name !== 'startup' && Object.hasOwn(images, name);

function useAspectRatio(picture: Picture | string | undefined): number {
  const [aspectRatio, setAspectRatio] = useState(1.066);
  useEffect(() => {
    if (!picture) return;
    let isShown = true;
    getAspectRatio(picture).then(
      (ratio) => isShown && setAspectRatio(ratio),
      () => {}, // It is logged, and the usual shape will do.
    );
    return () => {
      isShown = false;
    };
  }, [picture]);
  return aspectRatio;
}

/** One page of a tutorial: a picture, a title and a text. */
export const TutorialSlide = memo(function TutorialSlide({ item }: Props) {
  const { localImageKey, image, title, text } = item;
  const picture = isPictureName(localImageKey) ? images[localImageKey] : image;
  const aspectRatio = useAspectRatio(picture);
  const maxHeight = useMaxPictureHeight();
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <PlatformImage
        alt=""
        source={picture}
        contentFit="contain"
        style={[styles.picture, { aspectRatio, maxHeight }]}
      />
      <View style={styles.texts}>
        <Text
          type="title"
          accessibilityRole="header"
          aria-level={1}
          textAlign="center"
          style={{ color: title.fontColor, fontSize: title.fontSize, lineHeight: title.fontSize }}
        >
          {localizeString(title.text)}
        </Text>
        <Text
          textAlign="center"
          style={[styles.text, { color: text.fontColor, fontSize: text.fontSize }]}
        >
          {localizeString(text.text)}
        </Text>
      </View>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: spacing.medium,
    paddingBottom: spacing.xLarge,
    paddingLeft: spacing.xSmall,
    paddingRight: spacing.xSmall,
    transform: [{ scale: factor }],
    transformOrigin: 'top',
  },
  picture: { width: 300 },
  texts: { gap: spacing.xSmall, paddingLeft: spacing.xSmall, paddingRight: spacing.xSmall },
  text: { paddingLeft: spacing.xSmall, paddingRight: spacing.xSmall },
});
