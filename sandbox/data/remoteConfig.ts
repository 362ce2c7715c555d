/** A remote settings or features document: nested records whose leaves are texts. */
export type RemoteRecord = { [name: string]: string | RemoteRecord };

/** The banners of both games on both pages, each to play at once or to earn a game first. */
const gameInviteImages = () =>
  ['homePage', 'rewardsPage'].flatMap((page) =>
    ['arcade', 'zul'].flatMap((game) =>
      [true, false].map((invite) => ({
        ...{ page, game, invite, aspectRatio: 1.5 },
        uri: `/dev/assets/fit-in/1170x780/games/${game}-${invite ? 'play' : 'earn'}.svg`,
      })),
    ),
  );

/**
 * Slides are numbered from 0, since rewardShareTutorial maps this over [0, 1, 2]. `map` also
 * passes the index and the array, which are ignored as long as there is one parameter; a second
 * one would be filled with the index.
 */
const tutorialSlide = (number: number) => {
  // Gives the key of a text rather than the text itself: number 0 and part 'Title' make
  // "rewardSharingTutorial.screen0Title".
  const text = (part: string) => `rewardSharingTutorial.screen${number}${part}`;
  // Image keys count from 1 while text keys count from 0, so slide 0 pairs tutorialRewardSharing1
  // with screen0Title, and slide 2 pairs tutorialRewardSharing3 with screen2Title. The font sizes
  // may stay numbers because createSettings turns the whole tutorial into one JSON text.
  return {
    localImageKey: `tutorialRewardSharing${number + 1}`,
    title: { text: text('Title'), fontColor: '#ffffff', fontSize: 40 },
    text: { text: text('Text'), fontColor: '#ffffff', fontSize: 16 },
    button: { text: text('Button') },
  };
};

/** How to give a reward to a friend. */
const rewardShareTutorial = () => ({
  tutorialKey: 'rewardShare',
  style: { backgroundColor: '#202124' },
  slides: [0, 1, 2].map(tutorialSlide),
});

/** The settings answer. Leaves that begin with "/dev/" get the caller's origin in front. */
export function createSettings(): RemoteRecord {
  // Numbers and switches are quoted because a leaf has to be a text, and lists go in as JSON, as
  // in foundationMultiples and distanceBased. Some values recur elsewhere and should change
  // together: the fees 2.99 under 7001 and 3.99 under 7002 are those of createDeliveryTerms, and
  // defaultLat and defaultLng are the position of restaurant R101. The tiers of smallOrderFee meet
  // without overlapping: 10.00 still falls in the first and costs 1.50, 10.01 begins the second
  // and costs 0.75.
  return {
    appVersion: '1.0',
    languageVersion: '270',
    baseAPIUrlv3: '/dev/api/v3',
    baseMenuURL: '/dev/menus',
    experimentVariablesUrl: '/dev/experiments.json',
    bagTaxPosItemIds: '9001',
    foundationPosItemId: '9500',
    offersNewDuration: '7',
    offersExpirationDuration: '7',
    rewardsNewDuration: '7',
    rewardsExpirationDuration: '7',
    rewardInvitePollDelay: '30000',
    rewardInvitePollPauseDelay: '60000',
    rewardHistoryDisplayCount: '20',
    gameInviteImages: JSON.stringify(gameInviteImages()),
    oxbowHoldEmGameUrl: '/dev/pages/hold-em',
    apiEndpoints: { generateToken: '/dev/api/v1/games/token' },
    tutorials: { rewardShare: JSON.stringify(rewardShareTutorial()) },
    qrCodeRefresh: { tokenLengthMinutes: '30' },
    serviceTypesDisplayOrder: 'TakeAway,DineIn,TableService,Drivethru,Kerbside',
    graphql: {
      basketEndpoint: '/dev/graphql/basket',
      discountsEndpoint: '/dev/graphql/discounts',
      rewardsEndpoint: '/dev/graphql/promotions',
      memberEndpoint: '/dev/graphql/member',
      paymentsEndpoint: '/dev/graphql/payments',
      userAuthorizerEndpoint: '/dev/graphql/authorizer',
      fraudDetectionEndpoint: '/dev/graphql/fraud',
      locationEndpoint: '/dev/graphql/location',
      locationApiKey: 'sandbox-location-key',
    },
    reCaptchaKeyIOS: 'sandbox-site-key',
    reCaptchaKeyAndroid: 'sandbox-site-key',
    voucherCheck: { threshold: '1', depth: '10' },
    savedCardsRollout: { percentage: '1' },
    // No currency here: the app takes it from the customer's country.
    ordering: {
      minDeliveryAmount: '10',
      maxDeliveryAmount: '250',
      minCollectAmount: '0.3',
      maxCollectAmount: '300',
      maxQuantity: '50',
      foundationMultiples: '[0,1,2,5]',
      vexaDelivery: {
        deliveryFee: {
          enabled: 'true',
          posItemId: '7001',
          distanceBased: '[[0,1,"2.99","7001"],[1,3,"3.99","7002"]]',
        },
        serviceCharge: { enabled: 'true', amount: '0.99', posItemId: '7010' },
        smallOrderFee: {
          enabled: 'true',
          tierOne: { minValue: '0', maxValue: '10.00', amount: '1.50', posItemId: '7020' },
          tierTwo: { minValue: '10.01', maxValue: '15.00', amount: '0.75', posItemId: '7021' },
        },
        allowRiderContactStatuses: 'RiderInTransit,RiderNearby,Delivered,Complete',
        allowRiderContactAfterDeliveryInMinutes: '30',
        dropOffPinCodeVisibleStatuses: 'RiderInTransit,RiderNearby',
      },
    },
    numbers: { vexaDeliveryUberSupportPhoneNumber: '+441632960001' },
    mapConfig: {
      minZoom: '5',
      maxZoom: '19',
      zoom: '16',
      maxDistanceInMeters: '200',
      defaultLat: '51.6214',
      defaultLng: '-3.9436',
      circleObject: { strokeWeight: '1', fillColor: '#3366CC33', strokeColor: '#3366CC' },
    },
  };
}

/** Every feature that the sandbox can serve; only the text "true" is on. */
export function createFeatures(): RemoteRecord {
  // The first list is spread into the top level, while groups such as deliveryMenu keep their
  // names one level down, so a flag moved between them changes its path. What is written later
  // wins: in discounts, `student` stands after the spread and would stay 'false' even if its name
  // were added to the list. To switch a feature off, take its name out, which leaves the key
  // absent, or write the text 'false' as drsEnabledGlobally does.
  return {
    ...allOn(
      'allowAddressBook',
      'bagTax',
      'calories',
      'closeAccount',
      'collect',
      'drsEnabledForTakeOutOnly',
      'enableAddonsForOffers',
      'enableAutoZoomMapPinDrop',
      'enableBasketCrossSell',
      'enableBasketServiceCollectCheckout',
      'enableBasketServiceCollectValidation',
      'enableBuyXGetYPromotions',
      'enableDiscountsInApp',
      'enableDeliveryPincode',
      'enableDisruptiveItems',
      'enableFraudDetection',
      'enableGoLarge',
      'enableGreetingStartOrder',
      'enableHeroCarouselOffers',
      'enableHomeReorder',
      'enableHomeScreenMenuCategories',
      'enableLoggedOutOffersHomeScreen',
      'enableLoggedOutOffersMenu',
      'enableLiveOrderRestaurantDistance',
      'enableManualAddressEntry',
      'enableMenuCache',
      'enableMenuStateSaving',
      'enableOrderHelpContactUs',
      'enableOrderNowCTA',
      'enablePhoneVerification',
      'enablePhoneVerificationForCheckout',
      'enableRecentAddresses',
      'enableRestaurantCardDeliveryToAddress',
      'enableSavedCards',
      'enableSearchV1',
      'enableShippingPromotions',
      'enableVexaFoundation',
      'isRecaptchaEnabled',
      'loyalty',
      'messageCentre',
      'offers',
      'qrCodeRefresh',
      'showAggregatorsAtOrderTypeSelectionScreen',
      'upsellPrompt',
      'upsells',
    ),
    drsEnabledGlobally: 'false',
    deliveryMenu: allOn('showOffers', 'showRewards'),
    discounts: { ...allOn('employee', 'blueLight', 'defence'), student: 'false' },
    events: allOn('mparticle', 'usabilla'),
    getFeedback: allOn('attachOrderId'),
    loyaltySettings: allOn('rewardSharing', 'showHistory'),
    promoFraudCheck: allOn('offers'),
  };
}

/**
 * Turns a list of names into a record of switches: allOn('showOffers', 'showRewards') gives {
 * showOffers: 'true', showRewards: 'true' }. Names are plain strings, so the compiler doesn't
 * notice a misspelt one.
 */
function allOn(...names: string[]): RemoteRecord {
  // The value is the text 'true' and not the boolean, as RemoteRecord holds texts. A name given
  // twice ends up as one key, and no names at all give an empty record.
  return Object.fromEntries(names.map((name) => [name, 'true']));
}
