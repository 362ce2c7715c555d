export type PaymentSession = {
  webOrderNumber: string;
  memberId: string;
  amount: string;
  currency: string;
  /** Wallets pay without 3-D Secure. */
  isForWallet: boolean;
  /** The device that a new card is kept for. */
  deviceId?: string;
};

/** Money that the bank holds for an order. */
export type Reservation = {
  webOrderNumber: string;
  /** The restaurant's account at the gateway. */
  judoId: string;
  amount: string;
  currency: string;
  method: string;
  lastFour: string;
};

/** What the gateway answers; `failure` stands for a call that breaks off. */
export type GatewayAnswer = {
  result?: 'Success' | 'Declined' | 'Error' | 'Unknown';
  message?: string;
  failure?: string;
};

export type TestCard = {
  number: string;
  /** What it is good for. */
  label: string;
  answer: GatewayAnswer;
  reservesMoney: boolean;
  /** Asks the customer to approve; the answer is that of an approval. */
  asks?: boolean;
};

const success: GatewayAnswer = { result: 'Success', message: 'Approved' };
const lostConnection: GatewayAnswer = { failure: 'Network request failed' };

export const testCards: TestCard[] = [
  { number: '4111111111111111', label: 'Visa', answer: success, reservesMoney: true },
  { number: '5555555555554444', label: 'Mastercard', answer: success, reservesMoney: true },
  {
    number: '4000000000000028',
    label: 'Asks you to approve',
    answer: success,
    reservesMoney: true,
    asks: true,
  },
  {
    number: '4000000000000002',
    label: 'Declined',
    answer: { result: 'Declined', message: 'Card declined' },
    reservesMoney: false,
  },
  {
    number: '4000000000000010',
    label: 'Cancelled by its issuer',
    answer: { result: 'Declined', message: 'Card cancelled by issuer' },
    reservesMoney: false,
  },
  {
    number: '4000000000000036',
    label: 'Pays, then loses the connection',
    answer: lostConnection,
    reservesMoney: true,
  },
  {
    number: '4000000000000044',
    label: 'Loses the connection',
    answer: lostConnection,
    reservesMoney: false,
  },
  {
    number: '4000000000000051',
    label: 'Gateway error',
    answer: { result: 'Error', message: 'The payment could not be processed' },
    reservesMoney: false,
  },
];
