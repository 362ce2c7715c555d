import { EnvUtils } from '#/core/config/EnvUtils';
import { network } from '#/core/platform/device/network';
import { httpInstance, isPage } from '#/core/rest/RestClient';

const PING_TIME_OUT = 3000;

class NetworkUtilsWrapper {
  /** As the phone or the last ping told; false until one of them has. */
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

  /** Whether the API itself answers, which a connection alone does not promise. */
  async checkReachability(): Promise<boolean> {
    try {
      const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.ping');
      const answer = await httpInstance.get(path, { timeout: PING_TIME_OUT });
      this.isNetworkConnected = answer.status === 200 && !isPage(answer);
    } catch {
      // No answer is an answer here.
      this.isNetworkConnected = false;
    }
    return this.isNetworkConnected;
  }
}

export const NetworkUtils = new NetworkUtilsWrapper();
