import { attributionSdk } from '#/core/platform/sdks/attributionSdk';

/** Makes a link to share: pass a path of the app, set the fields, then ask for the link. */
export class BranchUrlGenerator {
  feature = '';
  image = '';
  /** The page that opens for people without the app. */
  desktopUrl = '';
  /** The app that opens the link receives these as attribution parameters. */
  customMetadata: Record<string, string> = {};
  title = '';
  description = '';

  constructor(readonly canonicalPath: string) {}

  generateUrl(): Promise<string> {
    return attributionSdk.createLink({ ...this });
  }
}
