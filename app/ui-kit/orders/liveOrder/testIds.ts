export const testIds = {
  LiveOrderCheckinCollectTestId: 'LiveOrderCheckinCollect:CheckIn',
  LiveOrderCheckinDriveThruCardTestId: 'LiveOrderCheckinDrivethru:CheckInCard',
  LiveOrderRestaurantDirectionsTestId: 'LiveOrderRestaurant:Directions',
  LiveOrderRestaurantDistanceImage: 'LiveOrderRestaurant:DistanceImage',
  LiveOrderRestaurantDistanceLabel: 'LiveOrderRestaurant:DistanceLabel',
  LiveOrderRestaurantDistanceValue: 'LiveOrderRestaurant:DistanceValue',
  LiveOrderNumberContainerTestId: 'LiveOrderNumber:Container',
  LiveOrderNumberTableInformationTestId: 'LiveOrderNumber:TableInformation',
} as const;
