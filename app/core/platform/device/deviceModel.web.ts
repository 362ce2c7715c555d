/**
 * Reads the user agent of a phone's browser, such as "(iPhone; CPU iPhone OS 18_5 like Mac OS X)"
 * or "(Linux; Android 15; Pixel 9)". A package that knows every browser would slow the start down.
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
