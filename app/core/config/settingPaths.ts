import type { BuiltInSettings } from '#/core/config/appConfigurationTables';

/** The dotted paths at which a record holds values of a kind, such as "links.faqs" for a text. */
type PathTo<Kind, Values> = {
  [Name in keyof Values & string]:
    | (Values[Name] extends Kind ? Name : never)
    | (Values[Name] extends Record<string, unknown>
        ? `${Name}.${PathTo<Kind, Values[Name]>}`
        : never);
}[keyof Values & string];

/** Texts that only the remote settings bring. */
type RemoteText =
  | 'dataDog.sessionSampleRate'
  | 'languageVersion'
  | 'numbers.vexaDeliveryUberSupportPhoneNumber'
  | 'ordering.skipServiceTypeInjection'
  | 'storage.encryptionKeys.recentAddresses'
  | 'webview.javascript';

/** Where `EnvUtils` gives a text. */
export type TextPath = PathTo<string, BuiltInSettings> | RemoteText;

/** Every path that can be asked for. */
export type SettingPath = PathTo<unknown, BuiltInSettings> | RemoteText;

/**
 * The type of a setting. `EnvUtils` sees to it that a text is one; in place of anything else the remote
 * settings may bring what they like, so its readers check it.
 */
export type SettingAt<Path extends SettingPath> = Path extends TextPath ? string : unknown;
