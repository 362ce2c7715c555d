import type { ContentCard } from '#/core/platform/sdks/marketingSdk';

import { secondsIn } from './dates';

/** What marketing has sent to each member, by member id, in no order of its own. */
export function createContentCards(): Record<string, ContentCard[]> {
  return {
    M1001: [
      message('MC-3', -2, {
        title:
          'Our longest night of the year: every kitchen from Swansea to Cork stays open until four ' +
          'in the morning, with live music and a hot drink in the queue',
        cardDescription: 'Look in the app for the restaurants that take part.',
        clicked: true,
      }),
      message('MC-1', 0, {
        title: 'Meet the new Lemon & Herb Wrap',
        cardDescription:
          'Grilled chicken, crisp salad and a squeeze of lemon, all in a warm flatbread. In every ' +
          'restaurant from today.',
        image: picture('items/meal-wrap-herb'),
        domain: 'See the menu',
        url: '/menu',
      }),
      message('MC-30', 0, {
        title: 'Your receipt',
        extras: { channel: 'email', screen: 'messageCentre' },
      }),
      message('MC-31', 0, {
        title: 'Fancy a treat?',
        extras: { channel: 'app', screen: 'home' },
      }),
      message('MC-2', -1, {
        title: 'We have changed our terms',
        cardDescription: terms.join('\n\n'),
      }),
      message('MC-5', -5, {
        title: 'Two sides for the price of one',
        cardDescription: 'All week, in every restaurant.',
        url: '/menu',
      }),
      message('MC-6', -5, {
        title: 'Tell us how it was',
        cardDescription: 'Your last visit is worth two minutes to us.',
        domain: 'Take the survey',
        clicked: true,
      }),
      message('MC-4', -3, {
        title: 'Treats are back',
        cardDescription: 'Soft ice, warm cookies, and nobody has to know.',
        // Marketing has taken the picture away since.
        image: picture('items/withdrawn'),
      }),
      ...olderTitles.map((title, index) =>
        message(`MC-${index + 7}`, -index - 7, { title, clicked: true }),
      ),
    ],
    M1003: [message('MC-40', 0, { title: 'Nice to have you here' })],
  };
}

const olderTitles = [
  'Free delivery this weekend',
  'A new restaurant near you',
  'Kids eat for £1',
  'Your rewards are waiting',
  'Hot wings, cold drinks',
  'Now open until midnight',
  'Game day bucket',
  'Skip the queue with the app',
  'Rainy day? We deliver',
  'New dips, same fries',
  'Thank you for your feedback',
  'Student? Save 10%',
  'Lunch for under a fiver',
  'Welcome to your inbox',
];

const terms = [
  'From next month a few of the rules for offers and rewards change. Here is what that means for you.',
  'Rewards that you have not used stay good for thirty days from the day on which you get them. You ' +
    'can still send one to a friend, who then has until the same day to use it.',
  'An offer can be used once in each order, and together with any discount of your own. The ' +
    'cheaper of two meals is free when an offer says so, never the dearer one.',
  'Orders that a restaurant cannot make are refunded in full, with the rewards in them, within five ' +
    'working days. Most banks show the money sooner than that.',
  'Nothing changes for orders that you place before then. If you would rather not go on, you can ' +
    'close your account at any time, and everything that we know about you is deleted with it.',
  'Questions? Our team is there every day from eight until eight, and every restaurant has the full ' +
    'text at the counter.',
];

export function message(id: string, days: number, rest: Partial<ContentCard> = {}): ContentCard {
  return {
    id,
    title: '',
    cardDescription: 'Have a look the next time you are hungry.',
    image: '',
    url: '',
    domain: '',
    created: secondsIn(days),
    clicked: false,
    extras: { channel: 'app', screen: 'messageCentre' },
    ...rest,
  };
}

const picture = (name: string) => `/dev/assets/fit-in/900x600/${name}.svg`;
