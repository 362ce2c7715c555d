import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { navigateAfterMount } from '#/navigation/actions/navigateAfterMount';
import type { PromotionRouteParams, ScreenProps } from '#/navigation/routeParams';
import { usePromotions } from '#/promotions/PromotionsProvider';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { PromotionDetail } from '#/screens/loyalty/rewardDetail/PromotionDetail';
import { toPromotionParams } from '#/screens/loyalty/rewardDetail/toPromotionParams';
import { InformationBox } from '#/ui-kit/components/cards/InformationBox';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';

type Props = ScreenProps<ScreenNames.yourRewardScreen> | ScreenProps<ScreenNames.yourOfferScreen>;

const findById = (promotions: PromotionItem[], wanted: string) =>
  promotions.find(({ rewardId }) => rewardId === wanted) ??
  promotions.find(({ id }) => id === wanted);

/**
 * The member's promotion that a link names or a list handed over. It may have ended or been redeemed
 * since, so what the list knew counts only while nobody knows better.
 */
function usePromotion(params: Props['route']['params']): PromotionRouteParams | undefined {
  const { activeRewards, offers, isAwaitingPromotions, getPromotionsError } = usePromotions();
  const { user } = useUser();
  if (!user) return undefined;

  if ('item' in params) {
    const { type, item } = params;
    const known = type === 'Reward' ? activeRewards : offers;
    const current = known.find(({ id }) => id === item.id);
    if (current) return toPromotionParams(current);
    return isAwaitingPromotions || getPromotionsError ? params : undefined;
  }
  const found =
    'rewardId' in params
      ? findById(activeRewards, params.rewardId)
      : findById(offers, params.offerId);
  return found && toPromotionParams(found);
}

/** One of the member's rewards or offers, to be redeemed at the counter or in the app. */
export function YourRewardScreen({ route }: Props) {
  const { dispatch } = useNavigation();
  const { isAwaitingPromotions } = usePromotions();
  const promotion = usePromotion(route.params);

  const isNowhere = !promotion && !isAwaitingPromotions;
  const leave = useEffectEvent(() => {
    const tab = route.name === ScreenNames.yourOfferScreen ? 'offers' : 'rewards';
    dispatch(StackActions.popTo(ScreenNames.rewardsAndOffers, { tab }));
  });
  useEffect(() => {
    if (isNowhere) return navigateAfterMount(() => leave());
  }, [isNowhere]);

  if (promotion) return <PromotionDetail {...promotion} />;
  return (
    <CenterContainer style={styles.waiting}>
      <InformationBox titleText={localizeString('global.loading')} />
    </CenterContainer>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1 } });
