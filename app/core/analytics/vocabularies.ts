const mapPinAddressActions = {
  movedPinToFar: 'moved_pin_to_far',
  confirmUserLocation: 'confirm_user_location',
} as const;

export const VexaDeliveryActions = {
  clearOrder: 'clear_order',
  backToOder: 'back_to_order',
  continueOrder: 'continue_order',
  changeToCollect: 'change_to_collect',
  restaurantChange: 'restaurant_change',
  ...mapPinAddressActions,
  recentAddressView: 'recent_address_view',
  selectRecentAddress: 'select_recent_address',
} as const;

/** Names of tracked actions, by where the customer takes them. */
export const actions = {
  tabs: {
    home: 'home',
    offers: 'offers',
    orders: 'orders',
    menu: 'menu',
    more: 'more',
  },
  onboarding: {
    findARestaurant: 'find_a_restaurant',
  },
  home: {
    viewOrder: 'view_order',
    viewStatus: 'view_status',
  },
  restaurantChange: {
    change: 'restaurant_change',
  },
  serviceChange: {
    change: 'service_change',
  },
  findARestaurant: {
    mapPin: 'location',
    useMyLocation: 'use_my_location',
    enableMyLocation: 'enable_my_location',
    drawClose: 'close_draw_slider',
    drawOpen: 'open_draw_slider',
    restaurantFilter: 'restaurant_filter',
    selectRestaurant: 'select_restaurant',
    filter: 'filter',
  },
  product: {
    quantityDown: 'quantity_down',
    quantityUp: 'quantity_up',
    viewMealSize: 'view_meal_size',
  },
  basket: {
    removeExpiredDVItem: 'remove_expired_dv_item',
    quantityDown: 'quantity_down',
    quantityUp: 'quantity_up',
    addMoreItems: 'add_more_items',
    addToOrder: 'add_to_order',
  },
  checkout: {
    firstName: 'firstName_filled',
    lastName: 'lastName_filled',
    contact: 'phone_filled',
    driverMessage: 'driver_message',
    enterBillingAddress: 'enter_billing_address',
    addBillingAddress: 'add_billing_address',
  },
  recents: {
    viewCompleteOrder: 'view_complete_order',
    viewFaqs: 'view_faqs',
    startNewOrder: 'start_new_order',
    cancelOrder: 'cancel_order',
    checkInNow: 'check_in_now',
    callDeliveroo: 'call_deliveroo',
    callRider: 'call_rider',
    checkInStatus: 'check_in_status',
    locationPermissionToast: 'location_permission_toast',
    contactUs: 'contact_us',
  },
  signUp: {
    close: 'nav_exit',
    termsAndConditions: 'terms_and_conditions',
    privacyPolicy: 'privacy_policy',
  },
  offersAndRewards: {
    reward: 'reward',
    offer: 'offer',
  },
  homePromo: {
    homeBanner: 'home_banner',
  },
  menu: {
    productPage: 'product_page',
    offerPage: 'product_page',
    rewardPage: 'reward_page',
    menuOfferClick: 'menu_offer_click',
  },
  upsellsActions: {
    crossClose: 'cross_close',
    blackAreaClose: 'blackarea_close',
    addAddon: 'add_addon',
    addAddonCTA: 'add_addon_cta',
    quantityUp: 'quantity_up',
    quantityDown: 'quantity_down',
    noThanks: 'no_thanks',
    addToOrder: 'add_to_order',
  },
  upsellsPromptActions: {
    noThanks: 'no_thanks',
    upgrade: 'upgrade',
    view: 'view',
  },
  searchAndResultVexaDeliveryActions: {
    enterDeliveryAddress: 'enter_delivery_address',
    changeToCollect: 'change_to_collect',
    selectFullAddress: 'select_full_address',
    selectRestaurant: 'select_restaurant',
    deliveryUnavailable: 'delivery_unavailable',
    restaurantClosed: 'restaurant_closed',
    selectPartAddress: 'select_part_address',
    driverUnavailable: 'driver_unavailable',
  },
  homeAndStartOrderModalActions: {
    placeOrder: 'place_order',
    startDeliveryOrder: 'start_delivery_order',
    serviceTypeSelection: 'service_type_selection',
    startCollectOrder: 'start_collect_order',
    changeAddress: 'change_address',
  },
  mapPinAddressActions,
  VexaDeliveryActions,
  newHomeScreenActions: {
    homeBannerClick: 'home_banner_click',
    menuCategoryClick: 'menu_category_click',
    homeOfferClick: 'home_offer_click',
    homeRewardClick: 'home_reward_click',
    placeOrder: 'place_order',
    drawerCloseButton: 'button_click',
    changeAddressDrawSliderOpen: 'change_address_drawSlider_open',
  },
} as const;

/** Names of links pressed inside prompts. */
export const linkNames = {
  warningDiscountInBasketContinue: 'warningDiscountInBasketContinue',
  warningDiscountInBasketCancel: 'warningDiscountInBasketCancel',
  addToBasketAndRemoveDiscount: 'addToBasketAndRemoveDiscount',
  applyDiscount: 'applyDiscount',
  removeDiscount: 'removeDiscount',
  cancelApplyDiscount: 'cancelApplyDiscount',
  checkout: 'checkout',
  returnToCheckout: 'returnToCheckout',
  applyBlueLightDiscount: 'applyBlueLightDiscount',
  applyStudentDiscount: 'applyStudentDiscount',
  applyStaffDiscount: 'applyStaffDiscount',
  applyCelebrityDiscount: 'applyCelebrityDiscount',
  applyDefenceDiscount: 'applyDefenceDiscount',
  submit: 'submit',
  cancel: 'cancel',
  expandRestaurantDetails: 'expandRestaurantDetails',
  closeRestaurantDetails: 'closeRestaurantDetails',
  toastLink: 'toastLink',
} as const;

/** Names of prompts. */
export const modalNames = {
  warningDiscountInBasket: 'warningDiscountInBasket',
  warningInvalidItemsInBasket: 'warningInvalidItemsInBasket',
  orderFailed: 'orderFailed',
  removeDiscount: 'removeDiscount',
} as const;
