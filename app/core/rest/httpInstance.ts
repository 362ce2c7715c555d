import { create } from 'axios';

import type { BuiltInSettings } from '#/core/config/appConfigurationTables';
import { EnvUtils } from '#/core/config/EnvUtils';
import { toBase64 } from '#/core/platform/ciphers/base64';
import { deviceInfo } from '#/core/platform/device/deviceInfo';

declare module 'axios' {
  // eslint-disable-next-line @typescript-eslint/no-unused-vars -- has to repeat the original's parameter
  interface AxiosRequestConfig<D> {
    /** Don't renew the API access token if this request is refused. */
    keepsAccessToken?: boolean;
    /** The request carries the stored member's token, but also works without it. */
    hasStoredToken?: boolean;
    /** The answer never comes from a cache, so its date is the services' time. */
    isNeverCached?: boolean;
    /** The id of the member who was signed in when the request was made. */
    askedBy?: string;
    /** When the request was made, by the phone's clock. */
    askedAt?: number;
  }
}

const TIME_OUT = 30_000;

/**
 * The HTTP client for the chain's REST API. Outside this folder it is `RestClient.httpInstance`, so
 * that requests surely carry the tokens that `RestClient` adds.
 */
export const httpInstance = create({
  baseURL: EnvUtils.getEnvParamOrThrow('baseAPIUrl'),
  timeout: TIME_OUT,
});

/** Sets a header for all later requests; the configuration has the header's name. */
export function setDefaultHeader(name: keyof BuiltInSettings['constants'], value: string) {
  httpInstance.defaults.headers.common[EnvUtils.getEnvParamOrThrow(`constants.${name}`)] = value;
}

export function setCountryCode(countryCode: string) {
  setDefaultHeader('countryCode', countryCode);
}

setCountryCode(EnvUtils.getEnvParamOrThrow('countryCode'));
setDefaultHeader('apiKey', EnvUtils.getEnvParamOrThrow('apiKey'));
setDefaultHeader('codeMarket', EnvUtils.getEnvParamOrThrow('marketCode'));
setDefaultHeader('marketCode', EnvUtils.getEnvParamOrThrow('marketCode'));
setDefaultHeader('langcode', EnvUtils.getEnvParamOrThrow('langcode'));
setDefaultHeader('deviceId', toBase64(deviceInfo.uniqueId()));
EnvUtils.subscribeToAppConfigurationChange('countryCode', setCountryCode);
