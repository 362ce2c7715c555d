import {
  chooseMeal,
  endSheet,
  isAskedAbout,
  isKept,
  LATE,
  press,
  tell,
} from '#/orders/inDoubt/ledgerRules';
import type { Payment, PaymentNews, SeenPayment } from '#/orders/inDoubt/ledgerRules';
import type { OrderOutcome } from '#/orders/status/orderOutcome';

// The rules are played through every order of events for two payments, until no new state appears.

/** What is true of a payment, whatever the ledger knows. */
type Truth = {
  /** "void" once the app has seen that no money moves. */
  bank: 'idle' | 'at work' | 'paid' | 'refused' | 'void';
  services: Exclude<OrderOutcome, 'handed over'>;
  /** The gateway has said that it failed, while its bank was at work. */
  hasErred: boolean;
  /** Milliseconds since it began, and anew since its sheet ended. */
  age: number;
  /** What the customer was told last. */
  word: string;
  /** The customer knew of an order when this one began, and wants another. */
  isAnother: boolean;
};

type World = {
  truths: Truth[];
  ledger: Payment[];
  /** The payment whose sheet is open. */
  sheet: number | null;
  /** The orders that the last press has asked about. */
  asked: string[];
};

const DAY = 24 * 60 * 60_000;
const names = ['A', 'B'];
const modes = ['ClickAndCollect', 'Delivery'];
const isOrder = (word: string) => word === 'order' || word === 'second order';

/** Whom the services answer about: all payments, none, or only one. */
type Answered = 'all' | 'nobody' | number;

const wordOf = ({ end, hasMeal }: PaymentNews) =>
  end === 'order' && hasMeal ? 'second order' : end;

const find = ({ ledger }: World, i: number) =>
  ledger.find(({ webordernumber }) => webordernumber === names[i]);

function passTime({ truths }: World, age: number) {
  for (const truth of truths) truth.age = Math.max(truth.age, age);
}

/** The app asks the services, and tells what it learns. */
function look(world: World, who: Answered) {
  const seen = world.ledger.map((payment) => {
    const i = names.indexOf(payment.webordernumber);
    const { age, services } = world.truths[i];
    const isAnswered = isAskedAbout(payment) && (who === 'all' || who === i);
    return { payment, age, answer: isAnswered ? services : undefined };
  });
  const { ledger, news, open } = tell(seen);
  world.ledger = ledger.filter((payment, i) => isKept({ payment, age: seen[i].age }));
  const words = new Map(news.map((each) => [each.payment.webordernumber, wordOf(each)]));
  const before = world.truths.map(({ word }) => word);
  world.truths.forEach((truth, i) => (truth.word = words.get(names[i]) ?? truth.word));
  if (news.length > 0) world.asked = [];
  return { who, news, open, words, before, does: '', agreed: [] as string[] };
}

function pressPay(world: World, who: Answered, modeType: string, agreed: string[] = []) {
  const found = look(world, who);
  const does = press(found, agreed);
  world.asked = does === 'asks' ? found.open.map(({ payment }) => payment.webordernumber) : [];
  const { truths, ledger } = world;
  const number = names[truths.length];
  if (does === 'pays' && number) {
    world.sheet = truths.length;
    const isAnother = truths.some(({ word }) => isOrder(word));
    const start = { bank: 'idle', services: 'draft', hasErred: false, age: 0, word: '' } as const;
    truths.push({ ...start, isAnother });
    const meal = chooseMeal(ledger, number);
    const order = { modeType };
    world.ledger = [...ledger, { webordernumber: number, order, gateway: 'at work', meal }];
  }
  return { ...found, does, agreed };
}

type Step = ReturnType<typeof pressPay>;
type Event = { name: string; happen: (world: World) => Step | void };

function listEvents({ truths, sheet, asked }: World): Event[] {
  const events: Event[] = [];
  for (const [i, { bank, services }] of truths.entries()) {
    const isOpen = sheet === i;
    const isAtWork = bank === 'at work';
    /** `facts` are true then; `gateway` is what it says in its sheet. */
    function add(
      canHappen: boolean,
      name: string,
      facts: Partial<Truth>,
      gateway?: Parameters<typeof endSheet>[1],
    ) {
      if (!canHappen) return;
      const happen = (world: World) => {
        Object.assign(world.truths[i], facts);
        if (!isOpen || !gateway) return;
        world.truths[i].age = 0;
        world.ledger = world.ledger.flatMap((payment) =>
          payment.webordernumber === names[i] ? (endSheet(payment, gateway) ?? []) : payment,
        );
        world.sheet = null;
      };
      events.push({ name: `${names[i]}: ${name}`, happen });
    }
    add(isOpen && bank === 'idle', 'customer pays', { bank: 'at work' });
    add(isOpen && bank === 'idle', 'customer closes the sheet unpaid', { bank: 'void' }, 'no');
    add(isOpen && isAtWork, 'customer closes the sheet, bank at work', {}, 'at work');
    add(isOpen && isAtWork, 'gateway errs, bank at work', { hasErred: true }, 'error');
    add(isAtWork, 'bank pays', { bank: 'paid' }, 'yes');
    add(isAtWork, 'bank refuses', { bank: isOpen ? 'void' : 'refused' }, 'no');
    const isUnheard = bank === 'paid' && services === 'draft';
    add(isUnheard, 'services hear of it', { services: 'on its way' });
    add(services === 'on its way', 'restaurant takes it', { services: 'taken' });
    add(services === 'on its way', 'restaurant refuses it', { services: 'failed' });
  }
  const isYoung = truths.some(({ age }) => age < LATE);
  if (isYoung) events.push({ name: '15 minutes pass', happen: (world) => passTime(world, LATE) });
  // While a sheet is open, the app neither asks nor tells.
  if (sheet !== null) {
    return [...events, { name: 'app restarts', happen: (world) => void (world.sheet = null) }];
  }
  for (const who of ['all', 'nobody', ...truths.keys()] as const) {
    const add = (name: string, happen: Event['happen']) =>
      events.push({ name: `${name} (answer for ${who})`, happen });
    // Only whether the modes differ matters.
    for (const mode of truths.length === 1 ? modes : modes.slice(0, 1)) {
      add(`"Pay now" (${mode})`, (world) => pressPay(world, who, mode));
      if (asked.length > 0) {
        add(`"Pay again" (${mode})`, (world) => pressPay(world, who, mode, asked));
      }
    }
    add('app looks', (world) => look(world, who));
  }
  return events;
}

/** All that is true of a payment after a press or a look. */
function describePayment(world: World, step: Step, i: number) {
  const { who, words, before, open, does, agreed } = step;
  const isOpen = open.some(({ payment }) => payment.webordernumber === names[i]);
  const { gateway, meal, order } = find(world, i) ?? {};
  const isOfSameMode = ({ payment }: SeenPayment) =>
    payment.meal === meal && payment.order.modeType === order?.modeType;
  return {
    ...world.truths[i],
    gateway,
    isHelpNear: open.some((other) => isOfSameMode(other) && other.age < LATE),
    hasGoodNews: [...words.values()].some(isOrder),
    told: words.get(names[i]),
    before: before[i],
    isOpen,
    isAsked: does === 'asks' && isOpen,
    isUnasked: does === 'pays' && agreed.length === 0,
    hasAnswer: who === 'all' || who === i,
  };
}

type Description = ReturnType<typeof describePayment>;

/** What may be told, by what the services have. */
const truthful: Record<string, string[]> = {
  draft: ['not placed', 'unpaid'],
  taken: ['order', 'second order'],
  failed: ['failed'],
};

/**
 * Each with what breaks it. Nobody can help a bank that is slower than 15 minutes, or a gateway that
 * errs while its bank pays.
 */
const promisesOfSteps: Record<string, (payment: Description) => boolean> = {
  'nobody pays twice unasked': ({ isUnasked, word, bank, services, hasAnswer, hasErred }) =>
    isUnasked &&
    !isOrder(word) &&
    (bank === 'at work' || (bank === 'paid' && services !== 'failed')) &&
    ((hasAnswer && services !== 'draft') || (!hasErred && word !== 'not placed')),
  'what is told is true': ({ told, services }) =>
    told !== undefined && !truthful[services]?.includes(told),
  'nobody hears "unpaid" of reserved money': ({ told, bank, hasErred }) =>
    told === 'unpaid' && bank === 'paid' && !hasErred,
  'nobody hears "not placed" in the first 15 minutes': ({ told, age }) =>
    told === 'not placed' && age < LATE,
  'an end is told once, and nothing follows "order" or "failed"': ({ told, before }) =>
    told !== undefined && (told === before || isOrder(before) || before === 'failed'),
  'an end that was told stands, unless the payment is on its way after all': (payment) =>
    payment.isOpen && payment.word !== '' && payment.services !== 'on its way',
  'bad news waits while another payment of its order mode may bring the meal': (payment) =>
    payment.told !== undefined && !isOrder(payment.told) && payment.isHelpNear,
  'all other refusals are told at once': ({ services, hasAnswer, word, isHelpNear, hasGoodNews }) =>
    services === 'failed' && hasAnswer && word === '' && !isHelpNear && !hasGoodNews,
  'the customer reads one message, so good and bad news never come together': (payment) =>
    payment.told !== undefined && !isOrder(payment.told) && payment.hasGoodNews,
  'nobody is asked about a payment that is known to be refused, or just made': (payment) => {
    const { isAsked, bank, gateway, hasAnswer, services, age } = payment;
    const isMade = gateway === 'yes' || (hasAnswer && services === 'on its way');
    const hasFailed = gateway === 'error' && hasAnswer && services === 'draft';
    return isAsked && (bank === 'void' || hasFailed || (isMade && age < LATE));
  },
};

const stepNames = Object.keys(promisesOfSteps);

const parse = (state: string): World => JSON.parse(state);

/** Remembers what follows from a state, as many roads lead through it. */
function remember<Rest extends (string | number)[], Result>(
  work: (state: string, ...rest: Rest) => Result,
) {
  const results = new Map<string, Result>();
  return (state: string, ...rest: Rest): Result => {
    const key = rest.join() + state;
    if (!results.has(key)) results.set(key, work(state, ...rest));
    return results.get(key)!;
  };
}

const lookAtAge = remember((state, age: number, who: Answered) => {
  const world = parse(state);
  passTime(world, age);
  look(world, who);
  return JSON.stringify(world);
});

/** Whether the customer has no true word for reserved money at an age, after looks of the app. */
function isInDark(state: string, i: number, who: Answered, lastAge: number) {
  const later = [LATE, LATE, LATE, lastAge].reduce((s, age) => lookAtAge(s, age, who), state);
  const world = parse(later);
  const { bank, services, word, hasErred } = world.truths[i];
  if (bank !== 'paid') return false;
  // The gateway's own sheet has told of its error. After a day the ledger has forgotten it.
  const isForgotten = (find(world, i)?.told ?? 'unpaid') === 'unpaid';
  const isDecided = services === 'taken' || services === 'failed';
  if (hasErred && isForgotten && !isDecided) return false;
  return word === '' || word === 'unpaid' || isOrder(word) !== (services === 'taken');
}

const pressOn = remember((state, who: Answered) => {
  const world = parse(state);
  const { does } = pressPay(world, who, modes[0], world.asked);
  return { does, next: JSON.stringify(world) };
});

function isStuck(state: string, who: Answered) {
  const world = parse(state);
  passTime(world, LATE);
  let later = JSON.stringify(world);
  for (let presses = 0; presses < 6; presses += 1) {
    const { does, next } = pressOn(later, who);
    if (does === 'pays') return false;
    later = next;
  }
  return true;
}

const promisesOfStates: Record<string, (state: string, world: World, i: number) => boolean> = {
  'all reserved money gets a true word within a day': (state, _, i) =>
    isInDark(state, i, 'all', DAY),
  'the restaurant’s word is told in 15 minutes, whoever else has no answer': (state, world, i) =>
    /taken|failed/.test(world.truths[i].services) && isInDark(state, i, i, LATE),
  'the customer knows how many orders there are': (_, { truths: [first, second] }, i) =>
    i === 1 && first.word === 'order' && second.word === 'order' && !second.isAnother,
  'after 15 minutes, pressing on leads to a payment': (state, { sheet }) =>
    sheet === null && (isStuck(state, 'all') || isStuck(state, 'nobody')),
};

const stateNames = Object.keys(promisesOfStates);

test('no order of events breaks a promise', () => {
  const broken: Record<string, string[]> = {};
  const start = JSON.stringify({ truths: [], ledger: [], sheet: null, asked: [] });
  /** How each state was reached first. */
  const origins = new Map([[start, { state: '', event: '' }]]);
  function listRoad(state: string): string[] {
    const origin = origins.get(state);
    return origin?.event ? [...listRoad(origin.state), origin.event] : [];
  }

  // The shortest roads come first, as the map grows meanwhile.
  for (const state of origins.keys()) {
    const world = parse(state);
    for (const { name, happen } of listEvents(world)) {
      const next: World = { ...world, truths: world.truths.map((truth) => ({ ...truth })) };
      const step = happen(next);
      const payments = next.truths.map((_, i) => i);
      const note = (promise: string) => (broken[promise] ??= [...listRoad(state), name]);
      if (step) {
        const described = payments.map((i) => describePayment(next, step, i));
        stepNames.filter((promise) => described.some(promisesOfSteps[promise])).forEach(note);
      }
      const stateHere = JSON.stringify(next);
      if (origins.has(stateHere)) continue;
      origins.set(stateHere, { state, event: name });
      stateNames
        .filter((promise) => payments.some((i) => promisesOfStates[promise](stateHere, next, i)))
        .forEach(note);
    }
  }
  expect(broken).toEqual({});
  // Without events there would be no promise to break.
  expect(origins.size).toBeGreaterThan(10_000);
});

test('without an answer nothing ends, until the payment is forgotten after a week', () => {
  const order = { modeType: modes[0] };
  const payment: Payment = { webordernumber: 'A', order, gateway: 'at work', meal: 'A' };
  const lookAfter = (days: number) => {
    const seen = { payment, age: days * DAY };
    return { news: tell([seen]).news, isKept: isKept(seen) };
  };
  expect([1, 6, 7].map(lookAfter)).toEqual([
    { news: [], isKept: true },
    { news: [], isKept: true },
    { news: [], isKept: false },
  ]);
});
