import { EnvUtils } from '#/core/config/EnvUtils';
import { network } from '#/core/platform/device/network';
import { isPage, RestClient } from '#/core/rest/RestClient';

const PING_TIME_OUT = 3000;

class NetworkUtilsWrapper {
  /** The connection as the phone or the last ping reported it; false before the first report. */
  isNetworkConnected = false;

  constructor() {
    network.onChange(({ isConnected }) => {
      this.isNetworkConnected = isConnected;
    });
  }

  isConnected() {
    return this.checkReachability();
  }

  isConnectedSync() {
    return this.isNetworkConnected;
  }

  /** Whether the API answers. A connected phone alone doesn't guarantee that. */
  async checkReachability(): Promise<boolean> {
    try {
      const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.ping');
      const answer = await RestClient.httpInstance.get(path, { timeout: PING_TIME_OUT });
      this.isNetworkConnected = answer.status === 200 && !isPage(answer);
    } catch {
      // A failed request means that the API can't be reached.
      this.isNetworkConnected = false;
    }
    return this.isNetworkConnected;
  }
}

export const NetworkUtils = new NetworkUtilsWrapper();
