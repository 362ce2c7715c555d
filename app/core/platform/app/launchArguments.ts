import { LaunchArguments } from 'react-native-launch-arguments';

/** What a test runner starts the app with; all absent when a customer does. */
export type LaunchArgumentTexts = Partial<
  Record<'externalUserId' | 'token' | 'permanentToken', string>
>;

export function launchArguments(): LaunchArgumentTexts {
  // The module reads each value as JSON where it can, which makes a number of a numeric id.
  const texts = Object.entries(LaunchArguments.value()).map(([name, value]) => [
    name,
    String(value),
  ]);
  return Object.fromEntries(texts);
}
