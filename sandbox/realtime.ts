import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { execute, parse, validate, type DocumentNode, type GraphQLSchema } from 'graphql';
import { WebSocketServer, type WebSocket } from 'ws';
import { mayUse, unauthorised, type GraphQLEndpoint } from './graphql';
import { originOf, urlOf } from './http';
import type { Publish } from './service';
import { withOrigin } from './withOrigin';
import type { World } from './world';

const KEEP_ALIVE_INTERVAL = 60 * 1000;
const CONNECTION_TIMEOUT = 5 * KEEP_ALIVE_INTERVAL;

type Subscription = {
  endpoint: GraphQLEndpoint;
  socket: WebSocket;
  id: string;
  document: DocumentNode;
  variables: Record<string, unknown>;
  /** Address under which the subscriber reached this machine. */
  origin: string;
};

/** Subscriptions of the GraphQL services, in AppSync's real-time protocol. */
export function createRealtime(endpoints: GraphQLEndpoint[], world: () => World) {
  const sockets = new WebSocketServer({ noServer: true, handleProtocols: () => 'graphql-ws' });
  let subscriptions: Subscription[] = [];

  const publish: Publish = (service, field, event) => {
    const heard = subscriptions.filter((subscription) => {
      const { endpoint, socket, id, document, variables, origin } = subscription;
      if (endpoint.service.name !== service) return false;
      const isMeant = endpoint.service.subscriptions?.[field];
      const result = execute({
        schema: endpoint.schema,
        document,
        variableValues: variables,
        // A subscription to another field, or for somebody else, finds nothing and hears nothing.
        rootValue: {
          [field]: (args: Record<string, unknown>) =>
            isMeant?.(args, event) ? withOrigin(event, origin) : null,
        },
      });
      const data = 'data' in result ? result.data : undefined;
      if (!data?.[field]) return false;
      send(socket, { type: 'data', id, payload: { data } });
      return true;
    });
    return heard.length;
  };

  function serve(
    socket: WebSocket,
    {
      endpoint,
      isAllowed,
      origin,
    }: Pick<Subscription, 'endpoint' | 'origin'> & { isAllowed: boolean },
  ) {
    const keepAlive = setInterval(() => send(socket, { type: 'ka' }), KEEP_ALIVE_INTERVAL);
    keepAlive.unref();
    const forget = (isOver: (subscription: Subscription) => boolean) => {
      subscriptions = subscriptions.filter((each) => !isOver(each));
    };

    socket.on('close', () => {
      clearInterval(keepAlive);
      forget((each) => each.socket === socket);
    });

    function hear(text: string) {
      const { type, id, payload } = JSON.parse(text);
      if (type === 'connection_init' && !isAllowed) {
        const errors = [{ ...unauthorised, errorCode: 401 }];
        send(socket, { type: 'connection_error', payload: { errors } });
        socket.close();
      } else if (type === 'connection_init') {
        const timeout = { connectionTimeoutMs: CONNECTION_TIMEOUT };
        send(socket, { type: 'connection_ack', payload: timeout });
      } else if (type === 'start') {
        const { query, variables } = JSON.parse(payload.data);
        const { document, errors } = read(query, endpoint.schema);
        if (!document) return send(socket, { type: 'error', id, payload: { errors } });
        subscriptions.push({ endpoint, socket, id, document, variables, origin });
        send(socket, { type: 'start_ack', id });
      } else if (type === 'stop') {
        forget((each) => each.socket === socket && each.id === id);
        send(socket, { type: 'complete', id });
      }
    }

    // Nothing that a caller sends may end the process: who can't be understood is cut off.
    socket.on('error', () => socket.terminate());
    socket.on('message', (text) => {
      try {
        hear(String(text));
      } catch {
        socket.terminate();
      }
    });
  }

  function takeOver(message: IncomingMessage, connection: Duplex, head: Buffer) {
    const { pathname, searchParams } = urlOf(message);
    const endpoint = endpoints.find(
      ({ service }) => pathname === `/dev/graphql/${service.name}/realtime`,
    );
    if (!endpoint) return connection.destroy();
    const credentials = readCredentials(
      message.headers['sec-websocket-protocol'],
      searchParams.get('header'),
    );
    const isAllowed = mayUse(endpoint.service, { headers: credentials, world: world() });
    sockets.handleUpgrade(message, connection, head, (socket) =>
      serve(socket, { endpoint, isAllowed, origin: originOf(message) }),
    );
  }

  return {
    publish,

    /** Takes over a connection that asks to become a WebSocket. */
    connect(message: IncomingMessage, connection: Duplex, head: Buffer) {
      try {
        takeOver(message, connection, head);
      } catch {
        connection.destroy();
      }
    },

    close() {
      for (const socket of sockets.clients) socket.terminate();
      sockets.close();
    },
  };
}

function read(query: string, schema: GraphQLSchema): { document?: DocumentNode; errors?: unknown } {
  try {
    const document = parse(query);
    const errors = validate(schema, document);
    return errors.length > 0 ? { errors } : { document };
  } catch (error) {
    return { errors: [error] };
  }
}

function send(socket: WebSocket, message: Record<string, unknown>) {
  socket.send(JSON.stringify(message));
}

/** The caller's headers: Base64 in the sub-protocol "header-…", or in the query of old clients. */
function readCredentials(protocols = '', query: string | null): Record<string, string> {
  const encoded = /header-([\w-]+)/.exec(protocols)?.[1] ?? query;
  if (!encoded) return {};
  const headers: Record<string, string> = JSON.parse(Buffer.from(encoded, 'base64').toString());
  return Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
  );
}
