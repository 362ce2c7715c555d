import type { Texts } from '#/core/texts/TranslationTable';

export const basketTexts: Texts = {
  addBags: {
    descriptionFlat:
      'We charge a small fee for each bag. Our bags are made from recycled materials and are 100% recyclable.',
    descriptionScotland:
      'The Scottish Government asks us to charge at least {{bagValue}}p for each bag. Our bags are made from recycled materials and are 100% recyclable.',
    descriptionWales:
      'The Welsh Government asks us to charge at least {{bagValue}}p for each bag. Our bags are made from recycled materials and are 100% recyclable.',
    needABag: 'Need a bag?',
    no: 'No, thanks',
    title: 'Would you like a bag?',
    yesDescription: 'We’ll add the bag charge to your order.',
    yesFlat: 'Yes, add a bag for an extra {{bagValue}}p',
    yesQuantity: 'Add bag(s) +{{bagValue}}p',
    yesScotland: 'Yes, add a bag for an extra {{bagValue}}p',
    yesWales: 'Add bag(s) +{{bagValue}}p',
  },
  basket: {
    addAddon: 'Add',
    addMoreItems: 'Add more items',
    backToMenu: 'Back to menu',
    bagBasketDescription: '100% recyclable takeaway bag',
    bagChargeHeader: 'Bag Charge',
    bagDescription:
      'We charge a {{fee}} fee if you need one or more bags with your takeaway order. Our bags are made from recycled materials and are 100% recyclable.',
    bagName: 'takeaway bag',
    bagNo: 'No, thanks',
    bagYes: 'Yes, please',
    cashReward: 'Money off',
    change: 'Change',
    chooseAnOrderType: 'Choose an order type',
    clearBasketButton: 'Yes clear my order',
    clearBasketButtonCancel: 'Back to my order',
    clearBasketDesc:
      'If you want to change your address, the way you are ordering or the restaurant you are ordering from you will lose the items you have in your basket. Please confirm you are happy to proceed.',
    clearBasketTitle: 'Making changes will clear your order',
    close: 'Close',
    closed: 'Closed',
    closes: 'Closes',
    closingSoon: 'Closing soon',
    crossSellTitle: 'People also added',
    DEFAULT: 'There’s a problem with your basket. Please check your items and try again.',
    delivery: 'Delivery',
    deliveryDescription: 'We’ll bring your order to your door',
    deliveryPromotionMinSpend:
      'You haven’t reached the minimum spend of {{amount}} for this delivery offer yet. Please add more items to use it.',
    deliveryPromotionMinSpendFirstOrder:
      'You haven’t reached the minimum spend of {{amount}} for your first order offer yet. Please add more items to use it.',
    deliveryPromotionMinSpendNo50:
      'You haven’t reached the minimum spend of {{amount}} for this offer yet. Please add more items or remove the offer to proceed.',
    dineIn: 'Dine in',
    dineInDescription: 'Check in then head to the counter',
    discountConditionError_BUYXGETY:
      'The {{discountName}} promotion can’t be applied because your basket doesn’t have all the items it needs',
    discountConditionError_CHANNEL_TYPES:
      'The {{discountName}} promotion can’t be applied to {{itemName}} because it isn’t available for this way of ordering',
    discountConditionError_DISCOUNT_TYPES:
      'The {{discountName}} promotion can’t be combined with {{itemName}}',
    discountConditionError_PRODUCT_IDS:
      'The {{discountName}} promotion can’t be applied because you have {{itemName}} in your basket',
    discountConditionError_PRODUCT_TYPES:
      'The {{discountName}} promotion can’t be applied to items like {{itemName}}',
    discountConditionError_RESTAURANT_COUNTRIES:
      "The {{discountName}} promotion can't be applied because it isn't available in your country",
    discountConditionError_RESTAURANT_IDS:
      "The {{discountName}} promotion can't be applied because it isn't available at this restaurant",
    discountConditionError_RETURNING_CUSTOMERS:
      'This promotion can’t be applied because it’s only for returning customers',
    discountConditionError_TOTAL:
      "The {{discountName}} promotion can't be applied because your basket total doesn't meet the requirements",
    disruptiveItemUnavailable:
      'This item is not available, please remove it from your basket to check out',
    driveThru: 'Drive thru',
    driveThruDescription: 'Go straight to the Drive thru',
    edit: 'Edit',
    emptyMessage: 'Your basket is empty. Add something tasty to get started.',
    excludedItemPromotionError:
      'Promotion {{discountName}} has not been applied because you have {{itemName}} in your basket.',
    foundationCharityNumbers:
      'The VEXA Foundation is a registered charity in England and Wales and in Scotland.',
    foundationDescription:
      'The VEXA Foundation works with local organisations that help young people to build their skills and confidence.',
    foundationNone: 'None',
    foundationSubmitText: 'Add donation',
    foundationTitle: 'DONATE WITH YOUR ORDER?',
    goToCheckout: 'Go to checkout',
    header: 'Basket',
    inPerson: 'In person',
    inPersonDescription: 'Order and pay at the restaurant',
    INVALID_ITEMS:
      'Some items in your basket can’t be ordered right now. Please edit or remove them to proceed.',
    invalidOffer:
      "There's been a problem with the offer in your basket. Please remove it to proceed.",
    invalidOfferTitle: 'Please check your basket',
    invalidReward:
      'A reward in your basket has already been redeemed, please return to the basket and remove the item to proceed.',
    invalidRewardTitle: 'Please check your basket',
    kerbside: 'Kerbside',
    kerbsideDescription: 'Park up and we’ll bring your order to your car',
    LEVEL3_COMBINATION:
      'You can’t combine this discount with a reward. Please remove one of them to proceed.',
    lostChoices: 'Not possible any more: {{choices}}. Please edit this item.',
    MAXIMUM_COLLECT_VALUE:
      'Maximum order value for mobile ordering is {{amount}}. Please remove items to proceed',
    MINIMUM_COLLECT_VALUE:
      'Minimum value for mobile ordering is {{amount}}. Please add more items to proceed',
    MINIMUM_REWARD_VALUE:
      'You haven’t reached the minimum spend of {{amount}} for the reward or offer in your basket. Please add more items to proceed.',
    MISSING_PAYMENT_TYPE: 'Please choose how you’d like to pay',
    MISSING_SERVICE_TYPE: 'Please choose an order type to check out',
    needBag: 'Need a bag?',
    nestedAddOnsLabel: 'ADDED EXTRAS',
    noAddonsDesc: 'There are no extras to go with this item right now.',
    noAddonsTitle: 'No extras available',
    noItemsInBasket: 'There are no items in your basket',
    noServiceType: 'No service selected',
    orderSummary: 'Order summary',
    orderType: 'Order type',
    pickup: 'Pick up',
    pickupDescription: 'Order ahead and collect from the restaurant',
    promotionEnded:
      'An offer or reward in your basket has ended, so we’ve taken it out. Please check your order before you pay.',
    promotionEndedTitle: 'Please check your basket',
    quantityBannerText: 'You’ve reached the maximum quantity for this item',
    remove: 'Remove',
    removeConfirmBody: 'Removing this item will also remove any added extras.',
    removeConfirmTitle: 'Are you sure?',
    removeNoButtonText: 'No, I want to keep this item',
    removeYesButtonText: 'Yes, remove this item',
    SERVICE_TYPE_CLOSED:
      'The order type you’ve chosen is closed right now. Please choose another one or try again later.',
    tableService: 'Table service',
    tableServiceDescription: 'Grab a table & enter its number',
    takeaway: 'Takeaway',
    takeawayDescription: 'Check in then head to the counter',
    TOO_MANY_DISCOUNTS: 'You can only use one discount per order. Please remove one to proceed.',
    TOO_MANY_OFFERS: 'You can only have one offer per order. Please remove one to proceed.',
    TOO_MANY_REWARDS: 'You can only have one reward per order. Please remove one to proceed.',
    unavailable: 'Item unavailable at this restaurant',
    yourBasket: 'Your basket',
    yourDeliveryOrder: 'Your delivery order',
    yourOrder: 'Your order',
  },
  bucketBar: {
    addExtras: 'Add extras',
    items: { one: '{{count}} item', other: '{{count}} items' },
    viewOrder: 'View order',
    yourOrder: 'Your order',
  },
  drs: {
    name: 'Deposit Return Scheme',
    nameAndValue: 'Deposit Return Scheme +{{value}}',
    toolTip: {
      text: 'A small deposit is added to drinks in bottles and cans. You get it back when you return the empty container.',
      title: 'What’s the Deposit Return Scheme?',
    },
  },
  orderSummary: {
    maximumOrderDisplayMessage: 'Uh oh. Your order value is more than £{{maxValue}}',
    maximumOrderMessage:
      'The maximum order value is £{{maxValue}}. Please remove some items to continue.',
    maximumOrderTitle: 'That’s a big order!',
    minimumOrderDisplayMessage:
      'You’re nearly there. Your order needs to be at least £{{minValue}}',
    minimumOrderMessage: 'Please add more items to reach the minimum order value.',
    minimumOrderTitle: 'Add a little more',
  },
};
