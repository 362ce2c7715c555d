import { buildEnv } from '#/core/platform/app/buildEnv';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** A message that marketing has sent to one customer. */
export type ContentCard = {
  id: string;
  title: string;
  cardDescription: string;
  /** The picture's address; "" if there is none. */
  image: string;
  /** The button's link and its text; "" if there is no button. */
  url: string;
  domain: string;
  /** In seconds. */
  created: number;
  /** The customer has opened it. */
  clicked: boolean;
  /** Marketing's own fields: `channel` and `screen` say where the card shows. */
  extras: Partial<Record<string, string>>;
};

type CardsUpdate = { cards: ContentCard[] };
type CardsListener = (update: CardsUpdate) => void;

const listeners = new Set<CardsListener>();

/** The member whose cards are shown, and changes that the service may not know yet. */
let customer = { id: '', clicked: new Set<string>(), dismissed: new Set<string>() };

const cardsUrl = () => {
  const service = buildEnv('MARKETING_URL');
  return service && customer.id ? `${service}/cards` : undefined;
};

async function fetchCards() {
  const url = cardsUrl();
  if (!url) return;
  const asking = customer;
  const response = await fetch(`${url}?user=${encodeURIComponent(asking.id)}`);
  const { cards }: CardsUpdate = await response.json();
  if (!response.ok || !Array.isArray(cards) || asking !== customer) return;

  const current = cards
    .filter(({ id }) => !customer.dismissed.has(id))
    .map((card) => (customer.clicked.has(card.id) ? { ...card, clicked: true } : card));
  listeners.forEach((listener) => listener({ cards: current }));
}

async function report(id: string, event: 'clicked' | 'impression' | 'dismissed') {
  const url = cardsUrl();
  if (!url) return;
  await fetch(`${url}/${encodeURIComponent(id)}/${event}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ user: customer.id }),
  });
}

/** Ignores failures, as the real SDK never reports them. */
const inSilence = (request: Promise<void>) => void request.catch(() => {});

/**
 * The marketing SDK. This is a stand-in that records its calls and gets the cards from a local
 * service; the real one plugs in here.
 */
export const marketingSdk = {
  /** Sets the member whose cards are fetched from now on. */
  changeUser(id: string) {
    recordSdkCall('marketing', 'changeUser', id);
    if (id !== customer.id) customer = { id, clicked: new Set(), dismissed: new Set() };
  },

  /** Fetches the member's cards, which then go to the listeners. */
  requestContentCardsRefresh() {
    recordSdkCall('marketing', 'requestContentCardsRefresh');
    inSilence(fetchCards());
  },

  /** Calls back with all cards of the member each time they have been fetched. */
  addListener(event: 'contentCardsUpdated', listener: CardsListener) {
    recordSdkCall('marketing', 'addListener', event);
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },

  logContentCardClicked(id: string) {
    recordSdkCall('marketing', 'logContentCardClicked', id);
    customer.clicked.add(id);
    inSilence(report(id, 'clicked'));
  },

  logContentCardImpression(id: string) {
    recordSdkCall('marketing', 'logContentCardImpression', id);
    inSilence(report(id, 'impression'));
  },

  logContentCardDismissed(id: string) {
    recordSdkCall('marketing', 'logContentCardDismissed', id);
    customer.dismissed.add(id);
    inSilence(report(id, 'dismissed'));
  },

  /** The link of the message that opened the app. */
  async launchLink(): Promise<string | null> {
    return null;
  },
};
