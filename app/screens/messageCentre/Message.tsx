import { ScrollView, StyleSheet, View } from 'react-native';

import { useDevMode } from '#/core/device/useDevMode';
import { logError } from '#/core/logging/logger';
import { copyText } from '#/core/platform/otherApps/clipboard';
import { links } from '#/core/platform/otherApps/links';
import type { ContentCard } from '#/core/platform/sdks/marketingSdk';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { useAppDeepLinkTo } from '#/navigation/deepLinks/useDeepLinkTo';
import { MessageDate } from '#/screens/messageCentre/MessageDate';
import { SkeletonMessageScreen } from '#/screens/messageCentre/SkeletonMessageScreen';
import { usePictureRatio } from '#/screens/messageCentre/usePictureRatio';
import { FloatingButton } from '#/ui-kit/components/buttons/FloatingButton';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

type Props = {
  card: ContentCard;
  /** The member hadn't opened it before. */
  isNew: boolean;
};

export const testIds = { title: 'messageScreen:title' } as const;

const webAddress = /^https?:\/\//i;

/** A message with its picture, and the button that leads where it says. */
export function Message({ card, isNew }: Props) {
  const { id, image, title, cardDescription, created, domain, url } = card;
  const { isDevMode } = useDevMode();
  const openAppLink = useAppDeepLinkTo();
  const ratio = usePictureRatio(image);
  const maxPictureHeight = useMaxPictureHeight();
  if (ratio === undefined) return <SkeletonMessageScreen />;

  const openLink = webAddress.test(url) ? links.openURL : openAppLink;
  const hasButton = Boolean(domain && url);
  return (
    <View style={styles.screen}>
      {/* Lets the keyboard scroll the message. */}
      <ScrollView tabIndex={0} contentContainerStyle={hasButton && styles.roomForButton}>
        {ratio === null ? null : (
          <PlatformImage
            alt=""
            source={image}
            style={[styles.picture, { aspectRatio: ratio, maxWidth: maxPictureHeight * ratio }]}
          />
        )}
        <View style={styles.texts}>
          <MessageDate date={created} isNew={isNew} />
          <Text type="title" testID={testIds.title}>
            {title}
          </Text>
          <Text type="medium">{cardDescription}</Text>
          {isDevMode ? (
            <Pressable accessibilityRole="button" onPress={() => void copyText(id).catch(logError)}>
              <Text type="medium">{`Press to copy message ID (${id})`}</Text>
            </Pressable>
          ) : null}
        </View>
      </ScrollView>
      {hasButton ? (
        <FloatingButton
          showShadow
          text={domain}
          onPress={() => void openLink(url).catch(logError)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  roomForButton: { paddingBottom: 80 },
  picture: { alignSelf: 'center', width: '100%' },
  texts: { gap: spacing.medium, padding: spacing.medium },
});
