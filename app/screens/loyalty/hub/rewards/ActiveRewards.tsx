import { localizeString } from '#/core/texts/localizeString';
import { useAppDeepLinkTo } from '#/navigation/deepLinks/useDeepLinkTo';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { HubMessage } from '#/screens/loyalty/hub/HubMessage';
import { HubSection } from '#/screens/loyalty/hub/HubSection';
import { TileGrid } from '#/screens/loyalty/hub/tiles/TileGrid';
import { TilePlaceholders } from '#/screens/loyalty/hub/tiles/TilePlaceholders';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Button } from '#/ui-kit/components/buttons/Button';

type Props = {
  activeRewards: PromotionItem[];
  isError: boolean;
  isLoading: boolean;
  onPress: (reward: PromotionItem) => void;
  onRetry: () => void;
};

/** The rewards to redeem, or what became of them. */
export function ActiveRewards({ activeRewards, isError, isLoading, onPress, onRetry }: Props) {
  const openLink = useAppDeepLinkTo();

  if (isError) {
    return (
      <HubMessage
        title={localizeString('activeRewards.errorHeader')}
        text={localizeString('activeRewards.errorSubHeader')}
      >
        <Button type="secondary" text={localizeString('loyalty.tryAgain')} onPress={onRetry} />
      </HubMessage>
    );
  }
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
        onPress={() => void openLink('offers/loyalty?tab=offers')}
      />
    </HubMessage>
  );
}
