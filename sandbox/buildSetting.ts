import { buildSettings } from '../app.config';

/** What the app under test was built with, so that both sides agree on keys and secrets. */
export function buildSetting(name: keyof typeof buildSettings): string {
  return process.env[name] ?? buildSettings[name];
}
