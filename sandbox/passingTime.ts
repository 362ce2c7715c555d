import type { Control } from './control';
import { isoInMinutes } from './data/dates';
import { doorstepPhoto, pinCode, rider, trackingPage, type Delivery } from './data/deliveries';
import { SAMPLE_LIVE_ORDER, type PlacedOrder } from './data/orders';
import { changeDelivery } from './services/deliveryOrders';
import type { World } from './world';

/** What becomes of an order once it has been in a state for so many seconds. */
type Step<Changes> = { after: number; changes: () => Partial<Changes> };

const collected = { customerStatus: 'Collected', status: 'Complete' };

const collectSteps: Record<string, Step<PlacedOrder>> = {
  Recalling: { after: 5, changes: () => ({ customerStatus: 'Recalled' }) },
  Recalled: { after: 55, changes: () => collected },
};

/** Nobody checks in there: the customer names the number, and the food comes at the window. */
const driveThrough: Step<PlacedOrder> = { after: 60, changes: () => collected };

/** The first member comes to order, so what the sample has waiting for her is gone. */
const beforeAnybodyCame: Step<PlacedOrder> = { after: 0, changes: () => collected };

const arrival = (from: number, to: number) => ({
  deliveryEta: { etaFrom: isoInMinutes(from), etaTo: isoInMinutes(to) },
});

const deliverySteps: Record<string, Step<Delivery>> = {
  Accepted: {
    after: 20,
    changes: () => ({
      orderStatus: 'RiderAssigned',
      riderContact: rider,
      dropoffVerification: { pinCode },
      ...arrival(12, 18),
    }),
  },
  RiderAssigned: {
    after: 30,
    changes: () => ({
      orderStatus: 'RiderInTransit',
      partnerOrderDetails: trackingPage,
      ...arrival(5, 9),
    }),
  },
  RiderInTransit: {
    after: 50,
    changes: () => ({ orderStatus: 'RiderNearby', ...arrival(1, 3) }),
  },
  RiderNearby: {
    after: 40,
    changes: () => ({
      orderStatus: 'Delivered',
      deliveredAt: isoInMinutes(0),
      deliveryProof: doorstepPhoto,
    }),
  },
};

function collectStep({ webordernumber, customerStatus, serviceType }: PlacedOrder) {
  if (customerStatus !== 'Injected') return collectSteps[customerStatus];
  if (webordernumber === SAMPLE_LIVE_ORDER) return beforeAnybodyCame;
  return serviceType === 'Drivethru' ? driveThrough : undefined;
}

/**
 * Lets the kitchens, the customers at the counter and the riders go on by themselves, save with
 * the orders in `heldOrders`.
 */
export function letTimePass({ world, publish }: Control) {
  const waits = new WeakMap<PlacedOrder, { step: object; since: number }>();

  /** The step that is due, if any; a new one starts its time. */
  function due<Changes>(order: PlacedOrder, step: Step<Changes> | undefined) {
    if (!step) return undefined;
    const now = Date.now();
    const wait = waits.get(order);
    const since = wait?.step === step ? wait.since : now;
    waits.set(order, { step, since });
    return now - since >= step.after * 1000 ? step.changes() : undefined;
  }

  function goOn(current: World) {
    for (const order of current.orders) {
      if (current.heldOrders.includes(order.webordernumber)) continue;
      const delivery = current.deliveries[order.webordernumber];
      if (delivery) {
        const changes = due(order, deliverySteps[delivery.orderStatus]);
        if (changes) changeDelivery({ world: current, publish }, delivery, changes);
      } else {
        Object.assign(order, due(order, collectStep(order)));
      }
    }
  }

  goOn(world());
  setInterval(() => goOn(world()), 1000);
}
