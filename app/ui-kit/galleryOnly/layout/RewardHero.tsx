import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  PlatformImage,
  ImageBackground,
  type ImageProps,
} from '#/core/platform/views/PlatformImage';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { TicketButton } from '#/ui-kit/galleryOnly/layout/TicketButton';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Picture = ImageProps['source'];
type Shortcut = { onPress: () => void; image?: Picture; text: string };

type Props = {
  /** Whether the member may play for a reward. */
  hasInvite?: boolean;
  backgroundImage?: Picture;
  logoImage?: Picture;
  title?: string;
  subTitle?: string;
  footnoteText?: string;
  playButton?: { onPress: () => void; text: string };
  arrowImage?: Picture;
  qrCodeButton?: Shortcut;
  menuButton?: Shortcut;
};

/** The top of the rewards screen: an invitation to play, or the ways to earn more. */
export function RewardHero({
  hasInvite = false,
  backgroundImage = require('../../assets/images/reward-hero-background.svg'),
  logoImage = require('../../assets/images/arcade-bucket.svg'),
  ...content
}: Props) {
  const [aspectRatio, setAspectRatio] = useState(0.892);
  return (
    <ImageBackground
      alt=""
      source={backgroundImage}
      onLoad={({ source }) => setAspectRatio(source.width / source.height)}
      style={[styles.hero, { aspectRatio }]}
    >
      <PlatformImage alt="" source={logoImage} contentFit="cover" style={styles.logo} />
      {hasInvite ? <Invite {...content} /> : <WaysToEarn {...content} />}
    </ImageBackground>
  );
}

function Invite({
  title,
  playButton,
  footnoteText,
  arrowImage = require('../../assets/images/neon-arrows.svg'),
}: Props) {
  return (
    <View style={styles.invite}>
      {title ? (
        <Text
          type="firaBold30"
          color="white"
          textAlign="center"
          style={styles.title}
          numberOfLines={2}
          adjustsFontSizeToFit
        >
          {title.toLocaleUpperCase()}
        </Text>
      ) : null}
      {playButton ? (
        <View style={styles.play}>
          <PlatformImage
            alt=""
            source={arrowImage}
            contentFit="contain"
            style={[styles.arrow, styles.mirrored]}
          />
          <Pressable accessibilityRole="button" onPress={playButton.onPress} style={styles.ticket}>
            <TicketButton text={playButton.text.toLocaleUpperCase()} />
          </Pressable>
          <PlatformImage alt="" source={arrowImage} contentFit="contain" style={styles.arrow} />
        </View>
      ) : null}
      {footnoteText ? (
        <Text
          type="small"
          color="white"
          textAlign="center"
          style={styles.footnote}
          fontSize="11px"
          lineHeight="12px"
        >
          {footnoteText}
        </Text>
      ) : null}
    </View>
  );
}

function WaysToEarn({ title, subTitle, qrCodeButton, menuButton }: Props) {
  return (
    <View style={styles.earn}>
      <Text
        type="title"
        color="white"
        textAlign="center"
        lineHeight="22.8px"
        style={styles.earnTitle}
        numberOfLines={2}
        adjustsFontSizeToFit
      >
        {title}
      </Text>
      <Text type="medium" color="white" textAlign="center" numberOfLines={2} adjustsFontSizeToFit>
        {subTitle}
      </Text>
      <View style={styles.shortcuts}>
        <View style={[styles.shortcut, styles.divided]}>
          <ShortcutButton
            image={require('../../assets/images/qr-code-button.svg')}
            {...qrCodeButton}
          />
        </View>
        <View style={styles.shortcut}>
          <ShortcutButton
            image={require('../../assets/images/mobile-ordering.svg')}
            {...menuButton}
          />
        </View>
      </View>
    </View>
  );
}

function ShortcutButton({ image, text, onPress }: Partial<Shortcut>) {
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.shortcutButton}>
      <PlatformImage alt="" source={image} contentFit="contain" style={styles.shortcutImage} />
      <Text type="small" color="white" textAlign="center" style={styles.shortcutText}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  hero: { width: '100%', alignItems: 'center' },
  logo: { width: '50%', aspectRatio: 1 },
  invite: { alignItems: 'center', width: '100%' },
  title: { paddingHorizontal: 64 },
  footnote: { paddingTop: spacing.medium, paddingHorizontal: spacing.xLarge },
  play: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    paddingTop: spacing.medium,
  },
  ticket: { paddingTop: spacing.xSmall },
  arrow: { width: 50, height: 44, flexShrink: 1 },
  mirrored: { transform: [{ scaleX: -1 }] },
  earn: {
    alignItems: 'center',
    width: '100%',
    paddingLeft: spacing.xLarge,
    paddingRight: spacing.xLarge,
  },
  earnTitle: { paddingHorizontal: spacing.xSmall },
  shortcuts: { flexDirection: 'row', width: '100%', paddingTop: spacing.xLarge },
  shortcut: {
    width: '50%',
    justifyContent: 'center',
    paddingLeft: spacing.xSmall,
    paddingRight: spacing.xSmall,
  },
  divided: { borderRightWidth: 1, borderRightColor: colors.white },
  shortcutButton: { alignItems: 'center', justifyContent: 'center' },
  shortcutText: { paddingTop: 4 },
  shortcutImage: { width: 50, height: 50 },
});
