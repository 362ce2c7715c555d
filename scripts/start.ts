import { openChosenPort } from './helpers/sandbox';
import { buildWebApp } from './helpers/webApp';

/** Serves the app and the services that it talks to until Ctrl-C. */
export async function main() {
  // Before the build, so that a taken port is told at once.
  const { origin } = await openChosenPort();
  await buildWebApp();
  console.log(`Ready: ${origin}`);
  console.log(`Text messages and e-mails arrive at ${origin}/dev/pages/inbox`);
}
