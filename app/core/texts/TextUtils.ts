import { EnvUtils } from '#/core/config/EnvUtils';
import { toLowerCase, toUpperCase } from '#/core/texts/changeCase';
import { localizeString } from '#/core/texts/localizeString';

const localPart = /(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")/;
const domain = /(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})/;
const emailAddress = new RegExp(`^${localPart.source}@${domain.source}$`, 'i');

const orderStatuses = ['delivered', 'failed', 'cancelled'] as const;

export const TextUtils = {
  toUpperCase,
  toLowerCase,

  isValidEmail: (text: string): boolean => emailAddress.test(text),

  /** The text for an order's status; an unknown status reads as a draft. */
  getOrderStatus(status: string): string {
    const name = orderStatuses.find(
      (known) =>
        EnvUtils.getEnvParam(`orderStatus.${known}`)?.toLowerCase() === status.toLowerCase(),
    );
    return localizeString(`orderStatus.${name ?? 'draft'}`);
  },

  /** The text with its first character in upper case. */
  jsUcfirst: (text: string): string => text.charAt(0).toUpperCase() + text.slice(1),
};
