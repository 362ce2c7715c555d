import { buildSettings } from '../app.config';
import { addMapWorker } from './helpers/addMapWorker';
import { Failure, startNode, withoutEnvFiles } from './helpers/processes';
import { openChosenPort } from './helpers/sandbox';

const page = 'http://localhost:8081';

/** Serves the app from its sources, with hot reload, beside the services that it talks to. */
export async function main() {
  const { origin } = await openChosenPort();
  // The page comes from another port than the services here, so it needs their whole addresses.
  const addresses = Object.entries(buildSettings)
    .filter(([name, value]) => value.startsWith('/') && !process.env[name])
    .map(([name, value]) => [name, `${origin}${value}`]);

  addMapWorker('public');
  const metro = startNode(
    ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', new URL(page).port],
    { ...withoutEnvFiles, ...Object.fromEntries(addresses) },
  );
  metro.stderr.pipe(process.stderr);
  metro.stdout.on('data', (text) => {
    if (String(text).includes('Waiting on')) console.log(`Ready: ${page}`);
  });
  await new Promise((ended) => metro.on('close', ended));
  throw new Failure(`The bundler ended. Is port ${new URL(page).port} taken?`);
}
