import type { BuiltInSettings } from '#/core/config/appConfigurationTables';

/** The dotted paths of all values of one type, such as "links.faqs" for a text. */
type PathTo<Kind, Values> = {
  [Name in keyof Values & string]:
    | (Values[Name] extends Kind ? Name : never)
    | (Values[Name] extends Record<string, unknown>
        ? `${Name}.${PathTo<Kind, Values[Name]>}`
        : never);
}[keyof Values & string];

/** Texts that exist in the remote settings only. */
type RemoteText =
  | 'dataDog.sessionSampleRate'
  | 'languageVersion'
  | 'numbers.vexaDeliveryUberSupportPhoneNumber'
  | 'ordering.skipServiceTypeInjection'
  | 'storage.encryptionKeys.recentAddresses'
  | 'webview.javascript';

/** The paths at which `EnvUtils` returns a text. */
export type TextPath = PathTo<string, BuiltInSettings> | RemoteText;

export type SettingPath = PathTo<unknown, BuiltInSettings> | RemoteText;

/**
 * The type of a setting. `EnvUtils` makes sure that a text is a text. Any other setting may be
 * anything, as the remote settings may hold anything, so its readers check it.
 */
export type SettingAt<Path extends SettingPath> = Path extends TextPath ? string : unknown;
