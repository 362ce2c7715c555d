import { withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

const schemes = ['https', 'mailto', 'tel'];

/**
 * Lets the app see who opens web, e-mail and phone links. Android hides every other app from one that
 * hasn't said whom it looks for, and a link that nobody seems to open does nothing.
 */
const withContactLinks: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    project.modResults.manifest.queries = [{ intent }];
    return project;
  });

export default withContactLinks;
