import type { Texts } from '#/core/texts/TranslationTable';

export const addressesTexts: Texts = {
  addressBook: {
    addAddressButtonText: '+ Add new address',
    deleteAddressText: 'Delete address',
    descriptiveText:
      'You can add or delete your addresses here. To edit an address, please delete the address and add again.',
    header: 'My Addresses',
    tooManyAddressesError:
      "You've saved the maximum number of addresses. Please delete an address to add more.",
  },
  addressManualEntry: {
    description:
      'If you save a manually entered address, you will not be able to use it for delivery. To enter a delivery address, please use the search address box.',
    fieldNameAddressName: 'Address Name',
    fieldNameBuildingName: 'Building name',
    fieldNameCountry: 'Country',
    fieldNameCounty: 'County',
    fieldNameHouseNumber: 'House number',
    fieldNamePostCode: 'Postcode',
    fieldNameStreetName: 'Street name',
    fieldNameTown: 'Town',
    manditoryDescription: '* Indicates a mandatory field',
    submitButtonText: 'Continue',
    title: 'Manually enter your details to find your address',
  },
  addressSearch: {
    manualLinkText: "Can't find an address?",
    navigationHeader: 'My addresses',
    noAddressFound: 'No address found',
    searchInputLabel: 'Search address',
    searchInputPlaceholder: 'Address search',
  },
  deleteAddress: {
    closeModal: 'Back to my addresses',
    deletionInProgressDescription: 'This may take a few moments',
    deletionInProgressTitle: "Hold tight, we're removing your address",
    errorDefaultDescription: 'Unable to remove address. Please try again',
    errorTitle: 'Oops!',
    notFound: 'We couldn’t find this address. It may have been removed already.',
    promptCancelText: 'Keep address',
    promptConfirmText: 'Delete',
    promptDescription:
      "You're about to delete this address. Are you sure you would like to proceed?",
    promptTitle: 'Are you sure?',
    successDescription: 'Your address has been removed',
    successTitle: 'Removed',
  },
  delivery: { deliveredBy: 'Delivered by' },
  deliveryAddress: {
    alternateTextInputLabel: 'Enter your address or postcode',
    broughtToYouBy: 'Brought to you by',
    changeAddress: 'Change address',
    changeButton: 'Change',
    changeToPickUpButton: 'Change to Pick up',
    changeToPickUpLink: 'Change to pick up',
    confirmAddress: 'Confirm your address',
    confirmButton: 'Confirm',
    continueWithCollectButton: 'Continue with pick up',
    continueWithDeliveryButton: 'Continue with delivery',
    deliveryAddress: {
      driverUnavailableDescription:
        'We’re sorry, no drivers are available in your location right now. Pick up is still available to continue placing your order.',
      driverUnavailableTitle: 'No drivers are available',
    },
    deliveryEta: '{{timeInMinutes}} mins',
    deliveryEtaRange: '{{fromInMinutes}} – {{toInMinutes}} mins',
    deliveryFeeTooltipDesc:
      'The delivery fee helps to cover the cost of bringing your order to you.',
    deliveryFeeTooltipHeader: 'What’s a delivery fee?',
    deliveryIn: 'Delivery in',
    deliveryTo: 'Delivery to',
    distanceBasedDeliveryFeeDesc:
      'In addition to the price of the menu items, you will pay a delivery fee for your order based on your location and the distance from your chosen restaurant. You will be notified of the delivery fee in your order summary before checkout.',
    driverUnavailable:
      'We’re sorry, no drivers are available right now. Change to pick up to place your order.',
    driverUnavailableCheckoutScreen:
      'We’re sorry, no drivers are available right now. Please try again later or change your order to pick up.',
    driverUnavailableDescription:
      'We’re sorry, no drivers are available in your location right now. Pick up is still available to continue placing your order.',
    driverUnavailableTitle: 'No drivers are available',
    extraDesc: 'Fees depend on how far you are from the restaurant.',
    feeTier: 'between {{minDistance}}-{{maxDistance}} miles has a fee of £{{fee}}.',
    feeTooltiptext: 'Fees will apply.',
    feeTooltipTitle: 'How do fees work?',
    fetchingQuote: 'Finding your delivery time...',
    header: 'Delivery address',
    headerAvailable: 'Good news, we deliver to you!',
    headerUnavailable: "Sorry, we can't deliver to you at the moment",
    invalidAddressText: 'Please enter a valid address',
    maxFeeTier: 'and above {{minDistance}} miles has a fee of £{{fee}}.',
    menuTitle: 'VEXA Delivery Menu',
    notAvailableText:
      'Restaurants in your area aren’t taking VEXA Delivery orders at the moment.\n\nYou can still order ahead and pick it up from a restaurant near you.\n\nSee you soon!',
    notAvailinableText: 'VEXA Delivery isn’t available at this address yet.',
    recentAddressTitle: 'Saved addresses',
    recentlyUsedAddressesTitle: 'Recently Used',
    restaurantclosed: 'Restaurants are closed.',
    restaurantClosedDescription:
      'Sorry the restaurant is closed and we are unable to offer home delivery',
    riderInstructionNote: 'You can add instructions for your rider at checkout.',
    selectRestaurantButton: 'Select this restaurant',
    selectRestaurantModalNoBtn: 'No, keep my restaurant',
    selectRestaurantModalTitle: 'Would you like to order from this restaurant?',
    selectRestaurantModalYesBtn: 'Yes, select this restaurant',
    serviceFeeTooltipDesc: 'The service fee contributes to the management of your order.',
    serviceFeeTooltipHeader: 'What’s a service fee?',
    smallOrderFeeTooltipDesc:
      'We charge this fee on orders with a subtotal below a certain amount.\n\n(An order value between {0} - {1} has a {2} small order fee or an order value between {3} - {4}, has a {5} small order fee.)\n\nYou can remove this fee by adding more items to your basket.',
    smallOrderFeeTooltipHeader: 'What’s a small order fee?',
    startAnOrderDesc: 'Enter your address to see if we can deliver to you.',
    startAnOrderHeader: 'Start a delivery order',
    statusUnavailable: 'Unavailable',
    statusUpdating: 'Updating...',
    successDeleted: 'Your address has been removed',
    textInputDesc: 'We’ll use it to find restaurants that deliver to you.',
    textInputLabel: 'Enter Postcode',
    textInputPlaceholder: 'Please enter your postcode',
    troubleLocatingAddress:
      'We’re having trouble locating your address, but don’t worry—you can still enjoy your favourite chicken! Simply switch to pick-up, and we’ll be ready to serve you at one of our nearby restaurants.',
  },
  mapPinScreen: {
    addressNameLabel: 'Name your address',
    addressNamePlaceholder: 'e.g. work',
    description:
      'Move the pin to the correct address or entrance to support our delivery drivers. Also please name your address to proceed. The name must be between 3 and 25 characters in length',
    submitButtonText: 'Confirm location and save address',
    title: 'Place a pin at the front door for a more accurate delivery',
  },
  saveAddress: {
    errorDefaultButtonText: 'Back to my addresses',
    errorDefaultDescription: 'Unable to save address. Please try again.',
    errorTitle: 'Oops!',
    limitExceeded: 'You’ve saved the maximum number of addresses. Please delete one to add more.',
    saveModalButtonText: 'Save address',
    saveModalDescription:
      'It’s the easiest way to breeze through to checkout, ensuring your orders reach you accurately and swiftly. You can manage your addresses in the more section of the app.',
    saveModalErrorCTA: 'Close',
    saveModalErrorDescription:
      'We were not able to save your address, please go to the more section of the app to manage your address.',
    saveModalErrorTitle: 'Unable to save address',
    saveModalInputLabel: 'Address name*',
    saveModalInputPlaceholder: 'The Quillons House',
    saveModalSuccessCTA: 'Done',
    saveModalTitle: 'Save time on your next order by storing your address',
    savingDescription: "We're confirming your location, this may take a few moments",
    savingTitle: "Hold tight, we're saving your address",
    successDefaultGoBackText: 'Back to my addresses',
    successDescription: 'You can view your new address in the More screen in the app',
    successOrderButtonText: 'Start a delivery order',
    successTitle: 'Your address has been saved',
  },
  userLocationDetails: {
    buildingEntrance: 'Please set an exact delivery location',
    confirmLocation: 'Confirm location',
    distanceWarning:
      "Looks like you're trying to drop the pin too far from the address you have entered. Make sure you place the pin as close as possible to your delivery location.",
    distanceWarningButton: 'Got it',
    distanceWarningTitle: 'WHOA THERE!',
    highlightCorrectAddress:
      'For hassle-free chicken delivery, let us know exactly where you want your order delivered. Move the map to place the pin at your building entrance or preferred delivery point.',
  },
};
