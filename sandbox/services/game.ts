import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { buildSetting } from '../buildSetting';
import { refuse, type Route } from '../service';

const html = { 'Content-Type': 'text/html; charset=utf-8' };

/** The partner who hosts the branded game: its page, and the tokens that open it. */
export const gameRoutes: Route[] = [
  {
    method: 'POST',
    path: '/api/v1/games/token',
    handle: ({ world, memberId, body }) => {
      if (!memberId || Object(body).client_id !== buildSetting('GAME_CLIENT_ID')) {
        return refuse(401, '401.invalidClient');
      }
      const token = randomUUID();
      world.gameTokens.push(token);
      return { body: { access_token: token } };
    },
  },
  {
    method: 'GET',
    path: '/pages/hold-em',
    handle: async ({ world, headers }) => {
      const isKnown = world.gameTokens.some((token) => headers.authorization === `Bearer ${token}`);
      if (!isKnown) {
        const body = '<!doctype html><title>No entry</title><h1>Open the game from the app</h1>';
        return { status: 401, headers: html, body };
      }
      const page = await readFile(resolve(__dirname, '../assets/holdEm.html'), 'utf8');
      return { headers: html, body: page };
    },
  },
];
