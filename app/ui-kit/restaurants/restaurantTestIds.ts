/** The test ids of a restaurant's cards, shared by the files that draw them. */
export const testIds = {
  restaurantChangeButton: 'RestaurantBasketCard:RestaurantChangeButton',
  /** Followed by a colon and the restaurant's name. */
  restaurantCardSelectCTA: 'RestaurantCard:SelectRestaurantCTA',
  restaurantCardView: 'RestaurantCard:RestaurantCardView',
  restaurantText: 'RestaurantCard:RestaurantText',
  restaurantCollapseIcon: 'RestaurantCard:RestaurantCollapseIcon',
  restaurantFacilityCallout: 'RestaurantCard:RestaurantFacilityCallout',
  restaurantCardDeliveryToAddress: 'RestaurantCard:RestaurantCardDeliveryToAddress',
} as const;
