import { z } from 'zod';

import { mergeDeep } from '#/core/records/mergeDeep';

import type { RemoteRecord } from './data/remoteConfig';
import { createInvite } from './data/rewards';
import { refuse, type Publish, type Route, type ServiceRequest } from './service';
import { changeDelivery } from './services/deliveryOrders';
import { findMenu } from './services/menus';
import { createWorld } from './world';

const fault = z.strictObject({
  /** Path with "/dev" in front; everything under it is meant too. */
  path: z.string().startsWith('/dev'),
  method: z.string().optional(),
  /** Operation name of a GraphQL request. */
  operation: z.string().optional(),
  /** How many requests it meets. */
  times: z.number().int().positive().default(1),
  /** Milliseconds that the answer takes longer. */
  delay: z.number().nonnegative().optional(),
  /** Sent in place of the service's own answer. */
  answer: z
    .strictObject({
      status: z.number().int().optional(),
      headers: z.record(z.string(), z.string()).optional(),
      body: z.unknown().optional(),
    })
    .optional(),
  /** Ends the connection before the service gets the request, or after it has done its work. */
  drop: z.enum(['request', 'answer']).optional(),
});

export type Fault = z.input<typeof fault>;

type TakenFault = z.output<typeof fault> & { held?: Promise<void> };

const realtimeEvent = z.strictObject({
  service: z.string(),
  field: z.string(),
  event: z.record(z.string(), z.unknown()),
});

const deliveryChanges = z
  .strictObject({
    orderStatus: z.string(),
    vexaDeliveryId: z.string(),
    partner: z.string(),
    partnerOrderDetails: z.strictObject({ mapOnlyWebViewUrl: z.string() }).nullable(),
    deliveryEta: z.strictObject({ etaFrom: z.string(), etaTo: z.string() }).nullable(),
    riderContact: z
      .strictObject({ name: z.string(), phone: z.string(), extension: z.string().nullish() })
      .nullable(),
    deliveredAt: z.string().nullable(),
    deliveryProof: z
      .strictObject({ data: z.strictObject({ imageUrl: z.string() }), type: z.string() })
      .nullable(),
    dropoffVerification: z.strictObject({ pinCode: z.string() }).nullable(),
  })
  .partial();

const remoteRecord: z.ZodType<RemoteRecord> = z.record(
  z.string(),
  z.union([z.string(), z.lazy(() => remoteRecord)]),
);

export type RecordedRequest = Pick<ServiceRequest, 'method' | 'path' | 'headers' | 'body'> & {
  query: Record<string, string>;
};

/** What a Wi-Fi network answers to everything until somebody has logged in to it. */
export const wifiLogInPage: Fault['answer'] = {
  status: 200,
  headers: { 'Content-Type': 'text/html; charset=utf-8' },
  body: '<!doctype html><title>Guest Wi-Fi</title><h1>Log in to use this network</h1>',
};

export type Control = ReturnType<typeof createControl>;

/** Lets a test change the sandbox's world, add faults, and see what was asked. */
export function createControl(publish: Publish) {
  let world = createWorld();
  let faults: TakenFault[] = [];
  let requests: RecordedRequest[] = [];

  return {
    publish,
    /** The sample world as it stands; a test may change any record in it. */
    world: () => world,

    /** Back to how the sandbox started: a new world, no faults, nothing recorded. */
    reset() {
      world = createWorld();
      faults = [];
      requests = [];
    },

    /** Makes the next requests of a path fail or wait. */
    addFault(next: Fault) {
      faults.push(fault.parse(next));
    },

    /** Like `addFault`, but the answer waits until the returned function is called. */
    holdAnswer(next: Fault): () => void {
      let release = () => {};
      const held = new Promise<void>((resolve) => {
        release = resolve;
      });
      faults.push({ ...fault.parse(next), held });
      return release;
    },

    endFaults() {
      faults = [];
    },

    /** The oldest fault that a request meets, counted down. */
    takeFault({ method, path, body }: RecordedRequest) {
      const met = faults.find(
        (each) =>
          (path === each.path || path.startsWith(`${each.path}/`)) &&
          (each.method ?? method) === method &&
          (each.operation === undefined || each.operation === Object(body).operationName),
      );
      if (met && --met.times === 0) faults = faults.filter((each) => each !== met);
      return met;
    },

    record(request: RecordedRequest) {
      requests.push(request);
    },

    /** What was asked so far, oldest first, of this path and everything under it. */
    requests(under = '/dev'): RecordedRequest[] {
      return requests.filter(({ path }) => path === under || path.startsWith(`${under}/`));
    },
  };
}

/** The same controls for tests and people outside this process. */
export function controlRoutes(control: Control): Route[] {
  return [
    {
      method: 'POST',
      path: '/control/reset',
      handle: () => {
        control.reset();
        return { status: 204 };
      },
    },
    {
      method: 'POST',
      path: '/control/faults',
      handle: ({ body }) => {
        control.addFault(fault.parse(body));
        return { status: 204 };
      },
    },
    {
      method: 'GET',
      path: '/control/requests',
      handle: ({ query }) => ({ body: control.requests(query.get('path') ?? undefined) }),
    },
    {
      method: 'GET',
      path: '/control/payments',
      handle: ({ world }) => ({ body: world.payments }),
    },
    // The app has the changes once it starts anew.
    ...(['features', 'settings'] as const).map((name): Route => ({
      method: 'PUT',
      path: `/control/${name}`,
      handle: ({ world, body }) => {
        mergeDeep(world[name], remoteRecord.parse(body));
        return { status: 204 };
      },
    })),
    {
      method: 'PUT',
      path: '/control/menus/:refid/:modeType',
      handle: ({ world, params, body }) => {
        const { lastModified } = z.strictObject({ lastModified: z.coerce.date() }).parse(body);
        const menu = findMenu(world, params.refid, params.modeType);
        if (!menu) return refuse(404, '404.menuNotFound');
        menu.lastModified = lastModified;
        return { status: 204 };
      },
    },
    {
      method: 'PUT',
      path: '/control/orders/:number',
      handle: ({ world, params, body }) => {
        const changes = z
          .strictObject({
            status: z.string(),
            customerStatus: z.string(),
            deliveryStatus: z.string().nullable(),
            posOrderNumber: z.string().nullable(),
            serviceType: z.string(),
          })
          .partial()
          .parse(body);
        const order = world.orders.find(({ webordernumber }) => webordernumber === params.number);
        if (!order) return refuse(404, '404.orderNotFound');
        Object.assign(order, changes);
        world.heldOrders.push(params.number);
        return { status: 204 };
      },
    },
    {
      method: 'PUT',
      path: '/control/deliveries/:number',
      handle: (request) => {
        const changes = deliveryChanges.parse(request.body);
        const delivery = request.world.deliveries[request.params.number];
        if (!delivery) return refuse(404, '404.orderNotFound');
        changeDelivery(request, delivery, changes);
        request.world.heldOrders.push(delivery.id);
        return { status: 204 };
      },
    },
    {
      method: 'PUT',
      path: '/control/invites/:memberId',
      handle: ({ world, params, body }) => {
        const { wins } = z.strictObject({ wins: z.boolean() }).parse(body);
        const isKnown = world.members.some(({ user }) => user.externaluserid === params.memberId);
        if (!isKnown) return refuse(404, '404.memberNotFound');
        world.invites[params.memberId] = createInvite(wins);
        return { status: 204 };
      },
    },
    {
      method: 'POST',
      path: '/control/events',
      handle: ({ body }) => {
        const { service, field, event } = realtimeEvent.parse(body);
        return { body: { heard: control.publish(service, field, event) } };
      },
    },
  ];
}
