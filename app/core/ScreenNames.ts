/**
 * Route names. Analytics reports them as screen names, so their casing must stay as it is. Being an
 * enum, they can't be given as texts.
 */
export enum ScreenNames {
  // Root stack
  rootStack = 'NavigationStack',
  createAddressStack = 'create_address_stack',
  phoneVerificationStack = 'phone_verification_stack',
  checkoutStack = 'checkout_stack',
  signUp = 'registration_signup',
  signInEmail = 'registration_login_email',
  signUpEmail = 'registration_signup_email',
  forgotPassword = 'forgot_password',
  pdfViewer = 'pdf',
  orderDetail = 'checkout_payment_complete',
  serviceTypeSelect = 'basket_service_type',
  findARestaurant = 'localise_find_a_restaurant_map',
  deliveryAddress = 'delivery_customerAddress',
  userLocationDetails = 'Address_map_locator_view',
  tutorial = 'tutorial',
  deleteAddressModal = 'deleteAddressModal',
  toolTipModal = 'tooltip_modal',
  optionPicker = 'option_picker',
  oxbowHoldEmGame = 'oxbow_hold_em_game',
  componentCatalogue = 'componentCatalogue',

  // Main stack
  tabs = 'Tabs',
  webView = 'web',
  onboardingHome = 'localise_find_local',

  // Bottom tabs
  tabHome = 'TabHome',
  tabOffers = 'TabOffers',
  tabOrder = 'TabOrder',
  tabRecents = 'TabRecents',
  tabMore = 'TabMore',

  // Home tab stack
  home = 'home_screen',

  // Offers tab stack
  rewardsAndOffers = 'offers',
  yourRewardScreen = 'view_reward_detail',
  yourOfferScreen = 'offer_qr',
  rewardShareReceived = 'loyalty_reward_share_received',
  arcadeVideo = 'arcade_video',

  // Order tab stack
  menu = 'menu',
  categorisedMenuProduct = 'categorised_menu_product',
  restaurantInformation = 'restaurant_information',
  product = 'pdp',
  offerProduct = 'offer_pdp',
  rewardProduct = 'reward_pdp',
  basket = 'basket',
  discountSelection = 'discountSelection',
  discountApply = 'discountApply',

  // Recents tab stack
  recentOrders = 'orders',

  // More tab stack
  more = 'more',
  account = 'account',
  discounts = 'discounts',
  staffDiscount = 'staffDiscount',
  studentDiscount = 'studentDiscount',
  blueLightDiscount = 'blueLightDiscount',
  defenceDiscount = 'defenceDiscount',
  help = 'help',
  messageCentre = 'message_centre',
  messageScreen = 'message_screen',
  developer = 'developer',
  developerNetwork = 'developer_network',
  developerBranchSharing = 'developer_branch_sharing',
  developerFeatureFlags = 'developer_feature_flags',
  addressBook = 'address_book',
  playground = 'playground',

  // Address creation stack
  addressSearch = 'address_search',
  manualAddressEntry = 'manual_address_entry',
  mapPinLocation = 'map_pin_location',
  saveAddressModal = 'save_new_address',

  // Phone verification stack
  validateEmailAddress = 'validate_email_address',
  validatePhoneNumber = 'otp_start',
  verificationCode = 'otp_slide_final',
  phoneVerificationModal = 'phone_verification_modal',
  phoneVerificationSuccess = 'otp_verification_successful',
  otpSkipModal = 'otp_skip_modal',

  // Checkout stack
  collectCheckout = 'basket_payment',
  deliveryCheckout = 'basket_payment_vexa_delivery',
  bagCharge = 'bag_charge',
  billingAddressSelection = 'billing_address_selection',
  billingAddressEntry = 'billing_address_entry',
  paymentCardSelection = 'payment_card_selection',

  // Not routes, but views that analytics knows by these names
  splash = 'splash',
  signupVerificationPrompt = 'signup_verification_prompt',
  productCustomisation = 'pdp_select_customisation',
  productChange = 'pdp_select_change',
  addons = 'addons',
  promptItemNotInMenu = 'prompt_item_not_in_menu',
  promptChangeReward = 'prompt_change_reward',
  promptRemoveOffer = 'prompt_remove_offer',
  promptUpsell = 'prompt_upsell',
  loyalty = 'loyalty',
  categorisedMenu = 'categorised_menu',
  recentsServiceTypeSelect = 'recent_service_type_select',
  promptRemoveSideSnack = 'prompt_remove_side_snack',
  loyaltyReward = 'loyalty_reward_qr',
  loyaltyOffer = 'loyalty_offer_qr',
  changeAddress = 'delivery_changeAddress',
}
