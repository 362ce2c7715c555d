import type { IncomingMessage, ServerResponse } from 'node:http';
import { isIP } from 'node:net';
import { gzipSync } from 'node:zlib';

import type { ServiceAnswer } from './service';

/** The request's body: JSON where it says so, else its text; undefined when there is none. */
export async function readBody(message: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of message) chunks.push(chunk);
  const text = Buffer.concat(chunks).toString();
  if (text === '') return undefined;
  return message.headers['content-type']?.includes('json') ? JSON.parse(text) : text;
}

export function readHeaders(message: IncomingMessage): Record<string, string | undefined> {
  return Object.fromEntries(
    Object.entries(message.headers).map(([name, value]) => [
      name,
      Array.isArray(value) ? value.join(', ') : value,
    ]),
  );
}

/** Address under which the caller reached this machine. */
export function originOf(message: IncomingMessage): string {
  return `http://${message.headers.host ?? 'localhost'}`;
}

/** Whether another web site's page asks. What is no page, such as curl, names no origin. */
export function isFromOtherOrigin(message: IncomingMessage): boolean {
  const { origin } = message.headers;
  return origin !== undefined && origin !== originOf(message);
}

/**
 * Whether the caller knows this machine by its number or as "localhost". A web site can give its
 * own name our number, and its pages would then count as ours.
 */
export function isAskedByNumber(message: IncomingMessage): boolean {
  const { hostname } = new URL(originOf(message));
  return hostname === 'localhost' || isIP(hostname.replace(/^\[|\]$/g, '')) > 0;
}

/**
 * Lets pages of other origins call: the hot-reload server's page lies on another port. Without the
 * exposed headers a browser hides the tokens from the app, and sign-in fails without a word.
 */
export function allowOtherOrigins(message: IncomingMessage, response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Methods', 'GET, HEAD, POST, PUT, DELETE');
  response.setHeader(
    'Access-Control-Expose-Headers',
    'access_token, token, permanenttoken, last-modified, date',
  );
  const asked = message.headers['access-control-request-headers'];
  if (asked) response.setHeader('Access-Control-Allow-Headers', asked);
}

/**
 * The address that was asked for. All of "/dev/" answers under "/live/" as well, since the app
 * takes any address with "dev" in it for a test system.
 */
export function urlOf(message: IncomingMessage): URL {
  const url = new URL(message.url ?? '/', originOf(message));
  if (url.pathname.startsWith('/live/')) url.pathname = url.pathname.replace('/live/', '/dev/');
  return url;
}

export function sendAnswer(response: ServerResponse, answer: ServiceAnswer) {
  const { status = 200, headers, body } = answer;
  const isRaw = typeof body === 'string' || body instanceof Uint8Array;
  const type = isRaw ? 'text/plain; charset=utf-8' : 'application/json';
  const content = { 'Content-Type': type, ...headers };
  const bytes = Buffer.from(isRaw ? body : (JSON.stringify(body) ?? ''));

  const accepted = response.req.headers['accept-encoding'] ?? '';
  if (answer.brotli && accepted.includes('br')) {
    response.writeHead(status, { ...content, 'Content-Encoding': 'br' });
    response.end(answer.brotli);
  } else if (isWorthCompressing(bytes, content['Content-Type']) && accepted.includes('gzip')) {
    response.writeHead(status, { ...content, 'Content-Encoding': 'gzip' });
    response.end(gzipSync(bytes));
  } else {
    response.writeHead(status, content);
    response.end(bytes);
  }
}

/** Pictures and films are compressed already, and what is under a kilobyte fits into one packet. */
const isWorthCompressing = (bytes: Buffer, type: string) =>
  bytes.length > 1000 && /^text|json|svg|icon|ttf/.test(type);
