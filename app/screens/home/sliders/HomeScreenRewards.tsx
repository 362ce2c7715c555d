import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { images } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { GameInviteBanner } from '#/loyalty/GameInviteBanner';
import { useHasOffersTab } from '#/navigation/tabs/useHasOffersTab';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { openOffers } from '#/screens/home/openOffers';
import { moreRewardsCard, toRewardCard } from '#/screens/home/sliders/promotionCards';
import { Slider } from '#/screens/home/sliders/Slider';
import type { SliderItem } from '#/screens/home/sliders/sliderItem';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors } from '#/ui-kit/theme/theme';

type Props = { onResetItemPressed: () => void };

export const testIds = {
  ArcadeRewardsSectionTestID: 'ArcadeRewards:View',
  zulLogo: 'HomescreenZulLogo:Image',
  rewardImages: 'RewardImages:View',
} as const;

/** The reward programme, and what the member has won in it. */
export function HomeScreenRewards({ onResetItemPressed }: Props) {
  const { enableOxbowHoldEmGame } = useConfig();
  const { activeRewards } = usePromotions();
  const hasOffersTab = useHasOffersTab();
  const { trackEvent } = useEventTracker();

  const cards = hasOffersTab ? activeRewards.map(toRewardCard) : [];
  if (cards.length > 0) cards.push(moreRewardsCard());

  function onItemPress({ productId, rewardName, rewardId }: SliderItem) {
    onResetItemPressed();
    openOffers('rewards');
    trackEvent(events.rewards_product_click, {
      reward_id: rewardId,
      reward_name: rewardName,
      product_id: productId,
    });
    trackEvent(events.buttonClick, {
      actionName: actions.newHomeScreenActions.homeRewardClick,
      productId,
      rewardName,
      rewardId,
    });
  }

  return (
    <View style={styles.section} testID={testIds.ArcadeRewardsSectionTestID}>
      <View style={styles.logos} testID={testIds.rewardImages}>
        <PlatformImage
          alt=""
          source={images.arcadeRewards}
          contentFit="contain"
          style={styles.logo}
        />
        {enableOxbowHoldEmGame ? (
          <PlatformImage
            alt=""
            source={images.zulLogo}
            contentFit="contain"
            style={styles.logo}
            testID={testIds.zulLogo}
          />
        ) : null}
      </View>
      <Text type="medium" style={styles.message}>
        {localizeString('newHomeScreen.arcadeRewardsMessage')}
      </Text>
      {hasOffersTab || enableOxbowHoldEmGame ? (
        <View style={styles.banner}>
          <GameInviteBanner screenName="homePage" />
        </View>
      ) : null}
      <Slider sliderItems={cards} onItemPress={onItemPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 25, paddingLeft: 10, backgroundColor: colors.white },
  logos: { flexDirection: 'row', gap: 10 },
  logo: { width: 126, height: 40 },
  message: { marginVertical: 10, marginRight: 10 },
  banner: { marginRight: 10, borderRadius: borderRadius.small, overflow: 'hidden' },
});
