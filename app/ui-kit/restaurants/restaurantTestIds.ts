/** Of the cards of a restaurant, whichever of their pieces draws the element. */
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
