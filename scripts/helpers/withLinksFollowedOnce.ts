import { CodeGenerator, withMainActivity, type ConfigPlugin } from 'expo/config-plugins';

const forgetFollowedLink = `    if (
      savedInstanceState != null ||
      (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    ) {
      intent.data = null
    }`;

const keepNewLink = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`;

/**
 * Android starts an app that it has ended with the link that opened it before, which would be
 * followed again. A link that is tapped instead comes right after that, before the app listens, so
 * it takes the old one's place.
 */
const withLinksFollowedOnce: ConfigPlugin = (config) =>
  withMainActivity(config, (project) => {
    const insert = (tag: string, newSrc: string, anchor: RegExp, offset: number) => {
      const src = project.modResults.contents;
      const merged = CodeGenerator.mergeContents({
        src,
        newSrc,
        tag,
        anchor,
        offset,
        comment: '//',
      });
      project.modResults.contents = merged.contents;
    };
    insert('forget-followed-link', forgetFollowedLink, /super\.onCreate\(/, 0);
    insert('keep-new-link', keepNewLink, /^class MainActivity /, 1);
    return project;
  });

export default withLinksFollowedOnce;
