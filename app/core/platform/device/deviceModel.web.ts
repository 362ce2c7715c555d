/**
 * Read from what a phone's browser calls itself, such as "(iPhone; CPU iPhone OS 18_5 like Mac OS X)"
 * or "(Linux; Android 15; Pixel 9)". The package that knows every browser holds up the start.
 */
export function getDeviceModel() {
  const { userAgent } = navigator;
  const [, apple, appleSystem] = /\((iPhone|iPad);.* OS ([\d_]+)/.exec(userAgent) ?? [];
  const [, androidSystem, android] = /Android ([\d.]+); ([^;)]+)/.exec(userAgent) ?? [];
  return {
    name: apple ?? android ?? '',
    systemVersion: appleSystem?.replaceAll('_', '.') ?? androidSystem ?? '',
  };
}
