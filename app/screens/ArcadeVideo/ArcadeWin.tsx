import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { getProductImagePath } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import { logInfo } from '#/core/logging/logger';
import { localizeString } from '#/core/texts/localizeString';
import { ShareReward } from '#/loyalty/sharing/ShareReward';
import type { InstantWinInvite } from '#/promotions/promotionTypes';
import { AnimatedEaseView } from '#/screens/ArcadeVideo/AnimatedEaseView';
import { ArcadeButton } from '#/screens/ArcadeVideo/ArcadeButton';
import { ArcadeText } from '#/screens/ArcadeVideo/ArcadeText';
import { LoyaltyLoader } from '#/screens/ArcadeVideo/LoyaltyLoader';
import { TicketStage } from '#/screens/ArcadeVideo/TicketStage';
import { useInviteAcceptance } from '#/screens/ArcadeVideo/useInviteAcceptance';
import { WinTicket } from '#/screens/ArcadeVideo/WinTicket';
import type { TextProps } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  wonReward: NonNullable<InstantWinInvite['reward']>;
  /** Leaves the game and highlights the reward with that code. */
  navigateToLoyalty: (promotionCode?: string | null) => void;
};

export const testIds = {
  winText: 'Text:WinText',
  claimButton: 'Button:InitialWinButton',
  retryButton: 'Button:RetryClaimButton',
  share: 'WinLoyaltyScreen:Share',
  bottomContent: 'View:BottomContent',
  winContent: 'View:BottomWinContent',
} as const;

const MAX_TRIES = 3;

/** A won game: the reward, which the customer claims or shares. */
export function ArcadeWin({ wonReward, navigateToLoyalty }: Props) {
  const { isRewardSharingAvailable } = useConfig();
  const { trackEvent } = useEventTracker();
  const { width, height } = useWindowDimensions();
  const { isAccepted, accepted, isLoading, acceptAgain } = useInviteAcceptance(
    'Background accept reward',
  );
  const [claimAttempts, setClaimAttempts] = useState(0);
  const [shareFailures, setShareFailures] = useState(0);
  const code = accepted?.promotionCode;

  const mustLeave = !isLoading && (claimAttempts >= MAX_TRIES || shareFailures >= MAX_TRIES);
  const leave = useEffectEvent(() => navigateToLoyalty(code));
  useEffect(() => {
    if (mustLeave) leave();
  }, [mustLeave]);

  function claim() {
    logInfo('Accept reward pressed');
    if (isAccepted) {
      trackEvent(events.arcade_win);
      navigateToLoyalty(code);
    } else {
      void acceptAgain(() => setClaimAttempts(claimAttempts + 1));
    }
  }

  // The win is certain before the game begins, so the first failure stays silent.
  const isWinShown = isAccepted || claimAttempts === 0;

  return (
    <AnimatedEaseView>
      <TicketStage
        contentTop={width > 380 || height > 700 ? 0.64 : 0.67}
        ticket={<WinTicket reward={wonReward} />}
        testID={testIds.bottomContent}
      >
        {isLoading ? (
          <Claiming />
        ) : isWinShown ? (
          <View
            style={[styles.lines, !isRewardSharingAvailable && { top: height * 0.03 }]}
            testID={testIds.winContent}
          >
            <Headline text={localizeString('loyalty.winMessage')} testID={testIds.winText} />
            <ArcadeText>{wonReward.name}</ArcadeText>
            <ArcadeButton
              text={localizeString('loyalty.checkItOut')}
              onPress={claim}
              testID={testIds.claimButton}
            />
            {/* A reward can only be shared by its code. */}
            {isRewardSharingAvailable && code ? (
              <ShareReward
                asLink
                text={localizeString(
                  shareFailures > 0 ? 'loyalty.tryAgain' : 'yourReward.shareRewardButtonText',
                )}
                reward={{
                  name: wonReward.name,
                  promotionCode: code,
                  image: wonReward.imagePath && getProductImagePath(wonReward.imagePath),
                  isShareable: true,
                  isReward: true,
                  expiryDate: accepted?.expiryDate,
                }}
                onError={() => setShareFailures((failures) => failures + 1)}
                testID={testIds.share}
              />
            ) : null}
          </View>
        ) : (
          <View style={styles.lines}>
            <Headline text={localizeString('loyalty.errorAddingReward')} numberOfLines={2} />
            <ArcadeButton
              text={localizeString(claimAttempts < 2 ? 'loyalty.tryAgain' : 'loyalty.goBack')}
              onPress={claim}
              testID={testIds.retryButton}
            />
          </View>
        )}
      </TicketStage>
    </AnimatedEaseView>
  );
}

function Claiming() {
  return (
    <View style={styles.lines}>
      <Headline text={localizeString('loyalty.addingReward')} />
      <LoyaltyLoader />
    </View>
  );
}

/** Shows how the claim is going, and speaks it for screen readers. */
function Headline({ text, ...rest }: TextProps & { text: string }) {
  useAnnouncement(text);
  return (
    <ArcadeText role="status" {...rest}>
      {text}
    </ArcadeText>
  );
}

const styles = StyleSheet.create({ lines: { alignItems: 'center', gap: spacing.small } });
