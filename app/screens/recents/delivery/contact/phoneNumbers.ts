import { logError } from '#/core/logging/logger';
import { links } from '#/core/platform/otherApps/links';

/**
 * A number from outside with nothing in it but what can be dialled: "*" and "#" could be a command
 * to the phone. It pauses before the extension.
 */
export function toDialable(phone: string, extension?: string | null): string {
  const number = phone.replace(/[^\d+]/g, '');
  const digits = extension?.replace(/\D/g, '');
  return digits ? `${number},${digits}` : number;
}

/** Opens the phone's dialler with a number that `toDialable` has made. */
export function dial(number: string) {
  links.openURL(`tel://${number}`).catch(logError);
}
