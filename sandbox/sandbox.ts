import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { memberOfToken, refuseTokens } from './checks';
import { controlRoutes, createControl, type Control } from './control';
import { createEndpoint, graphQLRoute } from './graphql';
import {
  allowOtherOrigins,
  isAskedByNumber,
  isFromOtherOrigin,
  originOf,
  readBody,
  readHeaders,
  sendAnswer,
  urlOf,
} from './http';
import { createRealtime } from './realtime';
import { findRoute } from './router';
import { refuse, type Route, type ServiceAnswer, type ServiceRequest } from './service';
import { graphQLServices, restRoutes } from './allServices';
import { authTokenRoute } from './services/auth';
import { serveWebApp } from './webApp';

export type Sandbox = {
  origin: string;
  control: Control;
  close: () => Promise<void>;
  /** Lets the process end while the sandbox is still open. */
  unref: () => void;
};

type Options = {
  /** The built browser app unless it is given. */
  servePage?: typeof serveWebApp;
  /** Lets other machines in, to which the services then tell passwords. */
  isOpenToNetwork?: boolean;
};

/** Starts the chain's services and a web page on one port; 0 takes a free one. */
export async function openSandbox(
  port: number,
  { servePage = serveWebApp, isOpenToNetwork = false }: Options = {},
): Promise<Sandbox> {
  const endpoints = graphQLServices.map(createEndpoint);
  const realtime = createRealtime(endpoints, () => control.world());
  const control = createControl(realtime.publish);
  const routes = [...restRoutes, ...endpoints.map(graphQLRoute), ...controlRoutes(control)];

  const server = createServer((message, response) => {
    respond(message, response, { routes, control, servePage }).catch((error: unknown) => {
      // A request that can't be read, or a fault of the sandbox itself: say it to whoever tests.
      const text = error instanceof Error ? error.message : String(error);
      if (!response.headersSent) sendAnswer(response, refuse(500, text));
    });
  });
  // Never closes an idle connection, which a client may be about to use.
  server.keepAliveTimeout = 0;
  server.on('upgrade', realtime.connect);

  await new Promise<void>((resolve, reject) => {
    const host = isOpenToNetwork ? undefined : '127.0.0.1';
    server.once('error', reject).listen(port, host, resolve);
  });
  const address = server.address();
  const openPort = typeof address === 'object' && address ? address.port : port;

  return {
    origin: `http://localhost:${openPort}`,
    control,
    unref: () => server.unref(),
    close: () =>
      new Promise((resolve) => {
        realtime.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

type Answering = { routes: Route[]; control: Control; servePage: typeof serveWebApp };

async function respond(
  message: IncomingMessage,
  response: ServerResponse,
  { routes, control, servePage }: Answering,
) {
  const { pathname: path, searchParams: query } = urlOf(message);
  if (!path.startsWith('/dev/')) return sendAnswer(response, await servePage(path));
  const isOwnCaller = isAskedByNumber(message) && !isFromOtherOrigin(message);
  if (path.startsWith('/dev/control/') && !isOwnCaller) {
    return sendAnswer(response, refuse(403, '403.otherOrigin'));
  }

  allowOtherOrigins(message, response);
  if (message.method === 'OPTIONS') return sendAnswer(response, { status: 204 });

  // Node would write the machine's time, even in a test that has a time of its own.
  const date = new Date();
  date.setMinutes(date.getMinutes() + control.world().minutesAhead);
  response.setHeader('Date', date.toUTCString());
  const headers = readHeaders(message);
  const request: ServiceRequest = {
    method: message.method ?? 'GET',
    path,
    params: {},
    query,
    headers,
    body: await readBody(message),
    origin: originOf(message),
    memberId: memberOfToken(control.world(), headers.authorization),
    world: control.world(),
    publish: control.publish,
  };
  if (path.startsWith('/dev/control/')) return sendAnswer(response, await answer(routes, request));

  const { method } = request;
  // Card numbers are nobody's business but the gateway's.
  const body = path.startsWith('/dev/gateway/') ? undefined : request.body;
  const recorded = { method, path, query: Object.fromEntries(query), headers, body };
  control.record(recorded);
  const fault = control.takeFault(recorded);
  if (fault?.delay) await wait(fault.delay);
  await fault?.held;
  if (fault?.drop === 'request') return void message.socket.destroy();
  const result = fault?.answer ?? (await answer(routes, request));
  if (fault?.drop === 'answer') return void message.socket.destroy();
  sendAnswer(response, result);
}

async function answer(routes: Route[], request: ServiceRequest): Promise<ServiceAnswer> {
  const found = findRoute(routes, request.method, request.path.slice('/dev'.length));
  if (!found) return refuse(404, '404.notFound');
  const needsToken = request.path.startsWith('/dev/api/') && found.route !== authTokenRoute;
  const refusal = needsToken ? refuseTokens(request) : undefined;
  return refusal ?? found.route.handle({ ...request, params: found.params });
}
