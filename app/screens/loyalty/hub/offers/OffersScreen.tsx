import { events } from '#/core/analytics/events';
import { localizeString } from '#/core/texts/localizeString';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { HubMessage } from '#/screens/loyalty/hub/HubMessage';
import { HubSection } from '#/screens/loyalty/hub/HubSection';
import { LoadFailure } from '#/screens/loyalty/hub/LoadFailure';
import { LoyaltyScrollView } from '#/screens/loyalty/hub/LoyaltyScrollView';
import { DiscountsSection } from '#/screens/loyalty/hub/offers/DiscountsSection';
import { mapOffersToUi } from '#/screens/loyalty/hub/offers/mapOffersToUi';
import { TileGrid } from '#/screens/loyalty/hub/tiles/TileGrid';
import { TilePlaceholders } from '#/screens/loyalty/hub/tiles/TilePlaceholders';
import { useOpenPromotion } from '#/screens/loyalty/hub/useOpenPromotion';
import { useTrackFirstView } from '#/screens/loyalty/hub/useTrackFirstView';

/** The member's discounts and offers. */
export function OffersScreen() {
  const { offers, isAwaitingPromotions, getPromotionsError } = usePromotions();
  const openPromotion = useOpenPromotion();
  useTrackFirstView(events.viewOffersList);

  const { featuredOffer, mappedOffers } = mapOffersToUi(offers);
  return (
    <LoyaltyScrollView>
      <DiscountsSection />
      {featuredOffer ? (
        <HubSection
          title={localizeString('loyalty.featuredOfferTitle')}
          text={localizeString('loyalty.featuredOfferSubTitle')}
        >
          <TileGrid tiles={[featuredOffer]} onPress={openPromotion} featured />
        </HubSection>
      ) : null}
      {mappedOffers.length > 0 ? (
        <HubSection
          title={localizeString('loyalty.latestOffersTitle')}
          text={localizeString('loyalty.latestOffersSubTitle')}
        >
          <TileGrid tiles={mappedOffers} onPress={openPromotion} />
        </HubSection>
      ) : null}
      {isAwaitingPromotions ? <TilePlaceholders /> : null}
      {offers.length === 0 && getPromotionsError ? <LoadFailure /> : null}
      {offers.length === 0 && !isAwaitingPromotions && !getPromotionsError ? (
        <HubMessage
          icon="orderNow"
          title={localizeString('loyalty.noOffers')}
          text={localizeString('loyalty.checkAgainOffers')}
        />
      ) : null}
    </LoyaltyScrollView>
  );
}
