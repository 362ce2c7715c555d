import { buildEnv } from '#/core/platform/app/buildEnv';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** A message that marketing has sent to one customer. */
export type ContentCard = {
  id: string;
  title: string;
  cardDescription: string;
  /** A picture's address; "" for none. */
  image: string;
  /** Where the card's button leads, and what is written on it; "" for no button. */
  url: string;
  domain: string;
  /** In seconds. */
  created: number;
  /** The customer has opened it. */
  clicked: boolean;
  /** What marketing has added: `channel` and `screen` tell where the card belongs. */
  extras: Partial<Record<string, string>>;
};

type CardsUpdate = { cards: ContentCard[] };
type CardsListener = (update: CardsUpdate) => void;

const listeners = new Set<CardsListener>();

/** Who the cards belong to, and what the phone knows of them before the service does. */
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

/** Like the SDK, which never tells the app that a request has failed. */
const inSilence = (request: Promise<void>) => void request.catch(() => {});

/**
 * The marketing SDK. A stand-in that notes what it was told, and has the customer's cards from a local
 * service; the real one plugs in here.
 */
export const marketingSdk = {
  /** Tells whose cards are wanted from now on. */
  changeUser(id: string) {
    recordSdkCall('marketing', 'changeUser', id);
    if (id !== customer.id) customer = { id, clicked: new Set(), dismissed: new Set() };
  },

  /** Has the listeners called once the customer's cards are there. */
  requestContentCardsRefresh() {
    recordSdkCall('marketing', 'requestContentCardsRefresh');
    inSilence(fetchCards());
  },

  /** Calls back with all cards of the customer whenever they have been fetched. */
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
