export type ExperimentVariables = Record<string, Record<string, unknown[]>>;

export type Experiments = Record<'GB' | 'IE', { variables: ExperimentVariables }>;

/** What marketing shows on the home screen, the menu and the basket, the same in both countries. */
export function createExperiments(): Experiments {
  return { GB: { variables: createVariables() }, IE: { variables: createVariables() } };
}

function createVariables(): ExperimentVariables {
  return {
    hero_carousel_offers: {
      data: [
        hero('items/meal-bacon', { id: '1503' }),
        hero('categories/kids', { goToMenuCategory: 'Kids' }),
        hero('items/sharing', { id: '3001' }, 'Meal for Two'),
        hero('categories/treats', { goToMenuCategory: 'Treats' }),
        hero('categories/wraps', {
          goToMenuCategory: 'Wraps',
          goToOnSpecificOrderMode: 'Delivery',
        }),
        {
          ...hero('items/meal-wrap-herb', { id: '3002' }, 'Midweek Wrap Meal'),
          imageAspectRatio: '2',
          icon: 'loyaltyRewards',
          iconColor: 'secondary',
          subText: 'Sign in to get it',
        },
        hero('categories/burgers', { goToMenu: 'true' }),
        // These two lead nowhere, and so don't show.
        hero('categories/sides', { id: '9999', goToMenuCategory: 'Sides' }),
        { image: picture('categories/drinks') },
      ],
    },
    home_screen_menu_categories: {
      data: [
        categoryCard('Burgers', 'categories/burgers'),
        categoryCard('Wraps', 'categories/wraps'),
        categoryCard('sides', 'categories/sides'),
        categoryCard('Salads', 'items/salad'),
        categoryCard('Treats', 'categories/treats'),
      ],
    },
    basket_cross_sell: {
      data: [
        crossSell('1101', 'Fries', 'Skin on, sea salt', 'fries', 2.49),
        crossSell('1402', 'Chocolate Chip Cookie', 'Warm from the oven', 'cookie', 1.49),
        crossSell('1203', 'Cloudy Lemonade', 'Pressed lemons', 'lemonade', 3.29),
        crossSell('1121', 'Garlic Mayo Dip', '', 'dip-garlic', 0.5),
      ],
    },
    logged_out_offers_menu: {
      data: [
        teaser('3001', 'Meal for Two', 'sharing', '9.99'),
        teaser('3002', 'Midweek Wrap Meal', 'meal-wrap-herb', '4.99'),
      ],
    },
    logged_out_offers_home_screen: {
      data: [
        homeTeaser('3001', 'Meal for Two', 'sharing', 'Sign in to get it'),
        homeTeaser('3002', 'Midweek Wrap Meal', 'meal-wrap-herb', ''),
      ],
    },
    addons_for_offers: { offers: [], suggestionGroups: [] },
  };
}

/** Cards show a picture by its whole address; the caller's origin goes in front of it. */
function picture(name: string) {
  return `/dev/assets/fit-in/900x600/${name}.svg`;
}

function hero(image: string, extras: Record<string, string>, offerTitle?: string) {
  return {
    image: picture(image),
    imageAspectRatio: 1.5,
    extras,
    ...(offerTitle && {
      title: offerTitle,
      titleColor: 'primary',
      cardDescription: 'offer',
      badge: { text: 'Limited offer', bgcolor: 'secondary' },
    }),
  };
}

function categoryCard(name: string, image: string) {
  return {
    title: name,
    image: picture(image),
    extras: { id: name, screen: 'home', channel: 'app' },
  };
}

function homeTeaser(productId: string, name: string, image: string, text: string) {
  const picked = { productId, offerName: name, offerId: `home-${productId}` };
  return { title: name, text, image: picture(`items/${image}`), ...picked };
}

function crossSell(
  posItemId: string,
  name: string,
  description: string,
  image: string,
  price: number,
) {
  return { posItemId, name, description, imagePath: `items/${image}.svg`, price };
}

/** An offer as it shows to customers who have yet to sign in for it; a press leads there. */
function teaser(posItemId: string, name: string, image: string, displayPrice: string) {
  return {
    posItemId,
    name,
    description: 'Sign in to get it',
    isOffer: true,
    isInMenu: false,
    image: picture(`items/${image}`),
    detail: { displayPrice },
  };
}
