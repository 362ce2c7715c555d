import { refuse, type Route } from '../service';
import { withOrigin } from '../withOrigin';

/** What the stand-in for the marketing SDK asks: a member's cards, and what became of each. */
export const marketingRoutes: Route[] = [
  {
    method: 'GET',
    path: '/marketing/cards',
    handle: ({ world, query, origin }) => ({
      body: withOrigin({ cards: world.contentCards[query.get('user') ?? ''] ?? [] }, origin),
    }),
  },
  {
    method: 'POST',
    path: '/marketing/cards/:id/:event',
    handle: ({ world, params, body }) => {
      const cards = world.contentCards[Object(body).user] ?? [];
      const card = cards.find(({ id }) => id === params.id);
      if (!card) return refuse(404, '404.cardNotFound');
      if (params.event === 'clicked') card.clicked = true;
      if (params.event === 'dismissed') cards.splice(cards.indexOf(card), 1);
      return { status: 204 };
    },
  },
];
