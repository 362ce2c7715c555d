import { withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

const contactSchemes = ['https', 'mailto', 'tel'];

/**
 * Lets the app see who opens web, e-mail and phone links, and which aggregators' apps there are.
 * Android hides every other app from one that hasn't named the links, and a link that nobody seems
 * to open does nothing.
 */
const withContactLinks: ConfigPlugin<{ partnerApps: string[] }> = (config, { partnerApps }) =>
  withAndroidManifest(config, (project) => {
    const intent = [...contactSchemes, ...partnerApps].map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    project.modResults.manifest.queries = [{ intent }];
    return project;
  });

export default withContactLinks;
