import { useNavigation } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { HubMessage } from '#/screens/loyalty/hub/HubMessage';
import { HubSection } from '#/screens/loyalty/hub/HubSection';
import { LoadFailure } from '#/screens/loyalty/hub/LoadFailure';
import { TileGrid } from '#/screens/loyalty/hub/tiles/TileGrid';
import { TilePlaceholders } from '#/screens/loyalty/hub/tiles/TilePlaceholders';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';

type Props = {
  activeRewards: PromotionItem[];
  isError: boolean;
  isLoading: boolean;
  onPress: (reward: PromotionItem) => void;
};

/** The rewards to redeem, or what became of them. */
export function ActiveRewards({ activeRewards, isError, isLoading, onPress }: Props) {
  const { navigate } = useNavigation();

  if (isError) return <LoadFailure />;
  if (activeRewards.length > 0) {
    return (
      <HubSection title={localizeString('activeRewards.gridHeader')}>
        <TileGrid tiles={activeRewards} onPress={onPress} />
      </HubSection>
    );
  }
  if (isLoading) return <TilePlaceholders />;
  return (
    <HubMessage
      title={localizeString('activeRewards.noneHeader')}
      text={localizeString('activeRewards.noneSubHeader')}
    >
      <BaseLink
        type="largeBold"
        linkText={localizeString('activeRewards.noneCta')}
        onPress={() => navigate(ScreenNames.rewardsAndOffers, { tab: 'offers' })}
      />
    </HubMessage>
  );
}
