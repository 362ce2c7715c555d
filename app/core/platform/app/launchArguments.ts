import { LaunchArguments } from 'react-native-launch-arguments';

/** The arguments of an automated test; all are absent when a customer starts the app. */
export type LaunchArgumentTexts = Partial<
  Record<'externalUserId' | 'token' | 'permanentToken', string>
>;

export function launchArguments(): LaunchArgumentTexts {
  // The module parses values as JSON, which turns a numeric id into a number.
  const texts = Object.entries(LaunchArguments.value()).map(([name, value]) => [
    name,
    String(value),
  ]);
  return Object.fromEntries(texts);
}
