import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { monitoring } from '#/core/platform/sdks/monitoring';

const ALL_SESSIONS = 100;

/** The percentage of sessions to send: from the remote setting, else from the build's, else 100. */
function getSampleRate(): number {
  return (
    [
      EnvUtils.getEnvParam('dataDog.sessionSampleRate'),
      buildEnv('DATA_DOG_DEFAULT_SESSION_SAMPLE_RATE'),
    ]
      .map((setting) => convertSettingToNumber(setting))
      .find((rate) => rate > 0 && rate <= ALL_SESSIONS) ?? ALL_SESSIONS
  );
}

export async function initialiseDataDog() {
  const environment = buildEnv('DATA_DOG_ENVIRONMENT');
  await monitoring.initialise({
    clientToken: buildEnv('DATA_DOG_CLIENT_ID'),
    applicationId: buildEnv('DATA_DOG_APPLICATION_ID'),
    environment,
    site: 'EU',
    trackInteractions: true,
    trackResources: true,
    trackErrors: true,
    nativeCrashReports: true,
    sessionSampleRate: getSampleRate(),
    verbosity: environment === 'preprod' ? 'debug' : 'error',
  });
}
