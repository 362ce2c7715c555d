import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { images } from '#/core/assets/images';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { AnimatedEaseView } from '#/screens/ArcadeVideo/AnimatedEaseView';
import { ArcadeButton } from '#/screens/ArcadeVideo/ArcadeButton';
import { TicketStage } from '#/screens/ArcadeVideo/TicketStage';
import { useInviteAcceptance } from '#/screens/ArcadeVideo/useInviteAcceptance';

type Props = { navigateToLoyalty: () => void };

export const testIds = {
  topImage: 'Image:TopImage',
  bottomImage: 'Image:BottomImage',
  bottomContent: 'View:BottomContent',
  backButton: 'LoseLoyaltyScreen:BackToMyOffersButton',
} as const;

/** What is written on the ticket; the pictures show these very words. */
const artworks = [
  {
    top: images.lose1Top,
    topText: 'That was twisted.',
    bottom: images.lose1Bottom,
    bottomText: "No win this time, but don't give up. There's 1000 rewards up for grabs every day",
  },
  {
    top: images.lose2Top,
    topText: 'Ouch. That had to hurt',
    bottom: images.lose2Bottom,
    bottomText: "No win this time, but keep trying. There's 1000 rewards up for grabs every day",
  },
];

const drawArtworkIndex = () => Math.floor(Math.random() * artworks.length);

/** The result of a lost game, which uses up the invite, too. */
export function ArcadeLose({ navigateToLoyalty }: Props) {
  const { trackEvent } = useEventTracker();
  const [artworkIndex] = useState(drawArtworkIndex);
  const { top, topText, bottom, bottomText } = artworks[artworkIndex];
  useInviteAcceptance('Background accept invite');
  useAnnouncement(`${topText} ${bottomText}`);

  function leave() {
    trackEvent(events.arcade_lose);
    navigateToLoyalty();
  }

  return (
    <AnimatedEaseView>
      <TicketStage
        contentTop={0.65}
        testID={testIds.bottomContent}
        ticket={
          <>
            <PlatformImage
              source={images.loseTicket}
              alt="Losing Ticket Stub"
              style={styles.layer}
            />
            <PlatformImage
              source={top}
              alt={topText}
              style={styles.layer}
              testID={testIds.topImage}
            />
            <PlatformImage
              source={bottom}
              alt={bottomText}
              style={styles.layer}
              testID={testIds.bottomImage}
            />
          </>
        }
      >
        <ArcadeButton
          text={localizeString('loyalty.loseMessage')}
          onPress={leave}
          testID={testIds.backButton}
        />
      </TicketStage>
    </AnimatedEaseView>
  );
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
