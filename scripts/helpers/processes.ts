import { spawn } from 'node:child_process';
import { setPriority } from 'node:os';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

/** An end that needs no stack trace: its message says all. */
export class Failure extends Error {
  override name = 'Failure';
}

const endWithParent = pathToFileURL(resolve('scripts/helpers/endWithParent.mjs')).href;

/** Starts a Node.js program that ends when this process does. */
export function startNode(args: string[], env: Record<string, string> = {}) {
  return spawn(process.execPath, ['--import', endWithParent, ...args], {
    env: { ...process.env, ...env },
    stdio: 'pipe',
  });
}

/** Runs a Node.js program to its end; what it printed is kept for the case that it fails. */
export async function runNode(args: string[], env?: Record<string, string>, priority?: number) {
  const child = startNode(args, env);
  if (child.pid && priority !== undefined) setPriority(child.pid, priority);
  let output = '';
  child.stdout.on('data', (text) => (output += text));
  child.stderr.on('data', (text) => (output += text));
  const code = await new Promise<number | null>((done) => child.on('close', done));
  return { ok: code === 0, output };
}

/** Keeps what a phone app is released with, in `.env.local`, out of the browser's. */
export const withoutEnvFiles = { EXPO_NO_DOTENV: '1' };

export function runExpo(args: string[], env?: Record<string, string>) {
  return runNode(['node_modules/expo/bin/cli', ...args], { CI: '1', ...env });
}
