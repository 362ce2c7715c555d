import { EnvUtils } from '#/core/config/EnvUtils';
import { type Picture, screenWidth, toDevicePixels } from '#/core/platform/views/pictures';

/** Gives the pictures their type, which `require` can't know. */
const typed = <Name extends string>(pictures: Record<Name, Picture>) => pictures;

/** The pictures shipped inside the app, drawn by scripts/writeAppPictures.ts. */
export const images = {
  ...typed({
    deliveryBag3x: require('../../assets/images/deliveryBag3x.svg'),
    deliveryDisabledBag3x: require('../../assets/images/deliveryDisabledBag3x.svg'),
    pickUp3x: require('../../assets/images/pickUp3x.svg'),
    pickUpDisabled3x: require('../../assets/images/pickUpDisabled3x.svg'),
    ourPlaceOrYours3x: require('../../assets/images/ourPlaceOrYours3x.svg'),
    takeAwayDeliveryBag3x: require('../../assets/images/takeAwayDeliveryBag3x.svg'),
    chickenFix3x: require('../../assets/images/chickenFix3x.svg'),
    notLongLeft: require('../../assets/images/notLongLeft.svg'),
    bag: require('../../assets/images/bag.svg'),
    chooseLocation: require('../../assets/images/chooseLocation.svg'),
    mapPin: require('../../assets/images/mapPin.svg'),
    deliveroo: require('../../assets/images/deliveroo.svg'),
    deliveredByUber: require('../../assets/images/deliveredByUber.svg'),
    vexaDelivery: require('../../assets/images/vexaDelivery.svg'),
    vexaDelivery2x: require('../../assets/images/vexaDelivery2x.svg'),
    splashScreen: require('../../assets/images/splashScreen.svg'),
    appUpdate: require('../../assets/images/appUpdate.svg'),
    emailSent: require('../../assets/images/emailSent.svg'),
    errorBoy: require('../../assets/images/errorBoy.svg'),
    productPlaceholder: require('../../assets/images/productPlaceholder.svg'),
    appCheck: require('../../assets/images/appCheck.svg'),
    foundation: require('../../assets/images/foundation.svg'),
    viewMore: require('../../assets/images/viewMore.svg'),
    viewmoreItems: require('../../assets/images/viewmoreItems.svg'),
    viewmoreMenu: require('../../assets/images/viewmoreMenu.svg'),
    viewmoreArcadeItems: require('../../assets/images/viewmoreArcadeItems.svg'),
    tutorialRewardSharing1: require('../../assets/images/tutorialRewardSharing1.svg'),
    tutorialRewardSharing2: require('../../assets/images/tutorialRewardSharing2.svg'),
    tutorialRewardSharing3: require('../../assets/images/tutorialRewardSharing3.svg'),
    plungerBackground: require('../../assets/images/arcade/plungerBackground.svg'),
    plunger: require('../../assets/images/arcade/plunger.svg'),
    springMask: require('../../assets/images/arcade/springMask.svg'),
    arches: require('../../assets/images/arcade/arches.svg'),
    instructions: require('../../assets/images/arcade/instructions.svg'),
    winTicket: require('../../assets/images/arcade/winTicket.svg'),
    loseTicket: require('../../assets/images/arcade/loseTicket.svg'),
    lose1Top: require('../../assets/images/arcade/lose1Top.svg'),
    lose1Bottom: require('../../assets/images/arcade/lose1Bottom.svg'),
    lose2Top: require('../../assets/images/arcade/lose2Top.svg'),
    lose2Bottom: require('../../assets/images/arcade/lose2Bottom.svg'),
    loyaltyLoader: require('../../assets/images/loyaltyLoader.svg'),
    neonArrowsOn: require('../../assets/images/neonArrowsOn.svg'),
    neonArrowsOff: require('../../assets/images/neonArrowsOff.svg'),
    arcadeBucketFaded: require('../../assets/images/arcadeBucketFaded.svg'),
    rewardSignInScreen: require('../../assets/images/rewardSignInScreen.svg'),
    rewards: require('../../assets/images/rewards.svg'),
    neonRewardImageOn: require('../../assets/images/neonRewardImageOn.svg'),
    neonRewardImageOff: require('../../assets/images/neonRewardImageOff.svg'),
    neonSharedRewardImageOn: require('../../assets/images/neonSharedRewardImageOn.svg'),
    neonSharedRewardImageOff: require('../../assets/images/neonSharedRewardImageOff.svg'),
    arcadeRewards: require('../../assets/images/arcadeRewards.svg'),
    zulLogo: require('../../assets/images/zulLogo.svg'),
  }),
  startup: {
    backgrounds: typed({
      Recents: require('../../assets/images/startup/backgrounds/Recents.svg'),
      RewardsAndOffers: require('../../assets/images/startup/backgrounds/RewardsAndOffers.svg'),
    }),
    homePromo: typed({
      '10074': require('../../assets/images/startup/homePromo/10074.svg'),
    }),
    loyalty: typed({
      level1: require('../../assets/images/startup/loyalty/level1.svg'),
      level2: require('../../assets/images/startup/loyalty/level2.svg'),
      level3: require('../../assets/images/startup/loyalty/level3.svg'),
      moreStampsRewards: require('../../assets/images/startup/loyalty/moreStampsRewards.svg'),
      category: require('../../assets/images/startup/loyalty/category.svg'),
      receipt: require('../../assets/images/startup/loyalty/receipt.svg'),
    }),
    rewards: typed({
      level1: require('../../assets/images/startup/rewards/level1.svg'),
      level2: require('../../assets/images/startup/rewards/level2.svg'),
      level3: require('../../assets/images/startup/rewards/level3.svg'),
      level1Roundel: require('../../assets/images/startup/rewards/level1Roundel.svg'),
      level2Roundel: require('../../assets/images/startup/rewards/level2Roundel.svg'),
      level3Roundel: require('../../assets/images/startup/rewards/level3Roundel.svg'),
      level1RoundelDisabled: require('../../assets/images/startup/rewards/level1RoundelDisabled.svg'),
      level2RoundelDisabled: require('../../assets/images/startup/rewards/level2RoundelDisabled.svg'),
      level3RoundelDisabled: require('../../assets/images/startup/rewards/level3RoundelDisabled.svg'),
    }),
  },
};

/** Width divided by height. */
export const productImageAspectRatio = 1.5;

/** The screen's width when the app was loaded. */
export const productImageWidth = screenWidth();

/** The address of a picture on the image host, scaled to fit a box of this size on this screen. */
export function getImageSizeWithPath(path: string, width: number, height: number): string {
  const host = EnvUtils.getEnvParamOrThrow('baseAssetsUrl');
  return `${host}fit-in/${toDevicePixels(width)}x${toDevicePixels(height)}/${path}`;
}

/** The address of a product's picture. It fits a box as high as `width` and 1.5 times as wide. */
export function getProductImagePath(path: string, width = productImageWidth): string {
  return getImageSizeWithPath(path, productImageAspectRatio * width, width);
}
