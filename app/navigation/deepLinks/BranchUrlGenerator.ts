import { attributionSdk } from '#/core/platform/sdks/attributionSdk';

/** Makes a link to share: give it a path of the app, set what goes along, then ask for the link. */
export class BranchUrlGenerator {
  feature = '';
  image = '';
  /** The page for those who open the link without the app. */
  desktopUrl = '';
  /** Comes back as attribution parameters. */
  customMetadata: Record<string, string> = {};
  title = '';
  description = '';

  constructor(readonly canonicalPath: string) {}

  generateUrl(): Promise<string> {
    return attributionSdk.createLink({ ...this });
  }
}
