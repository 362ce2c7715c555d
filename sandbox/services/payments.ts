import { randomUUID } from 'node:crypto';
import { buildSetting } from '../buildSetting';
import { signedInMember } from '../checks';
import { UNPAID } from '../orderPayment';
import { ServiceError, type GraphQLService, type ServiceRequest } from '../service';

const LOW_VALUE = 30;

type SessionInput = {
  webOrderNumber: string;
  amount: string;
  currency: string;
  token: string;
  cardId?: string | null;
  deviceId?: string | null;
};

/** Opens the way to the gateway for orders that are to be paid, and keeps members' cards. */
export const paymentsService: GraphQLService = {
  name: 'payments',
  access: 'member',
  schema: `
    type Query { getSavedCards(deviceId: String!): [SavedCard!]! }
    type Mutation {
      createPaymentSession(input: CreatePaymentSessionInput!): PaymentSession
      deleteSavedCard(input: DeleteSavedCardInput!): String
    }
    input CreatePaymentSessionInput {
      webOrderNumber: String! amount: String! currency: String! token: String! cardId: String
      deviceId: String
    }
    input DeleteSavedCardInput { deviceId: String! id: String! }
    type PaymentSession {
      paymentReference: String! consumerReference: String! paymentSessionReference: String!
      transactionOptimisation: TransactionOptimisation
    }
    type TransactionOptimisation { exemption: String threeDSChallengePreference: String }
    type SavedCard {
      id: String! cardToken: String! bank: String cardScheme: String! cardLastFour: String!
      endDate: String billingAddress: CardAddress
    }
    type CardAddress { address1: String address2: String town: String postCode: String }
  `,
  resolvers: {
    getSavedCards: (_, request) => cardsOf(request),
    deleteSavedCard: ({ input }, request) => {
      const { id } = Object(input);
      const cards = cardsOf(request);
      const position = cards.findIndex((card) => card.id === id);
      if (position < 0) throw new ServiceError('There is no such card.', 'NotFound');
      cards.splice(position, 1);
      return id;
    },
    createPaymentSession: ({ input }, request) => openSession(Object(input), request),
  },
};

export function cardsOf(request: ServiceRequest) {
  return (request.world.cards[signedInMember(request)] ??= []);
}

function openSession(input: SessionInput, request: ServiceRequest) {
  const { webOrderNumber, amount, currency, token, cardId, deviceId } = input;
  const { world } = request;
  const memberId = signedInMember(request);
  const order = world.orders.find((each) => each.webordernumber === webOrderNumber);
  const isForWallet = token === buildSetting('PAYMENT_TOKEN_NON_3DS');

  const isKnownToken = isForWallet || token === buildSetting('PAYMENT_TOKEN');
  const isKnownCard = !cardId || cardsOf(request).some(({ id }) => id === cardId);
  if (order?.customer.externalUserId !== memberId) throw refusal('This order is not yours.');
  if (order.customerStatus !== UNPAID) throw refusal('This order is paid.');
  if (amount !== order.payment.total) throw refusal(`This order costs ${order.payment.total}.`);
  if (currency !== currencyIn(order.countryCode)) throw refusal('This is not its currency.');
  if (!isKnownToken || (cardId && isForWallet)) throw refusal('This is not the right token.');
  if (!isKnownCard) throw refusal('There is no such card.');

  const paymentSessionReference = randomUUID();
  world.paymentSessions[paymentSessionReference] = {
    ...{ webOrderNumber, memberId, amount, currency, isForWallet },
    deviceId: deviceId ?? undefined,
  };
  return {
    paymentReference: randomUUID(),
    consumerReference: memberId,
    paymentSessionReference,
    transactionOptimisation:
      cardId && Number(amount) <= LOW_VALUE
        ? { exemption: 'LowValue', threeDSChallengePreference: 'NoChallengeRequested' }
        : null,
  };
}

const currencyIn = (countryCode: string) => (countryCode === 'IE' ? 'EUR' : 'GBP');

const refusal = (reason: string) => new ServiceError(reason, 'InvalidPayment', { errorCode: 400 });
