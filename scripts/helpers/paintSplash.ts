import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const picture = /(^|[\\/])splashScreen\.[0-9a-f]{32}\.svg$/;

/** Where `SplashScreen` draws it, behind everything else. `hideNativeSplash` takes it away. */
const splash = (path: string) => `
    <link rel="preload" as="image" href="${path}" fetchpriority="high" />
    <style id="splash">
      #root { background: #e4002b }
      #root::before {
        content: '';
        position: absolute;
        inset: -60px 0 0;
        background: url('${path}') center / cover;
      }
    </style>
  `;

/** Lets a built page show the splash before any script arrives. */
export function paintSplash(folder: string) {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const file = names.find((name) => picture.test(name));
  if (!file) throw new Error('The build has no picture for the splash');

  const pageFile = join(folder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  const path = `/${file.replaceAll('\\', '/')}`;
  writeFileSync(pageFile, page.replace('</head>', `${splash(path)}</head>`));
}
