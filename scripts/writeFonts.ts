// Writes the font files that the app carries: the open originals cut down to the characters of
// western and central European writing, a tenth of their size, and half of that again for browsers.
// Android knows a carried font by its file's name. Run: npx tsx scripts/writeFonts.ts
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

type SubsetFont = (
  font: Buffer,
  characters: string,
  options: {
    targetFormat: 'truetype' | 'woff2';
    preserveNameIds: number[];
    noLayoutClosure: boolean;
    noHinting: boolean;
  },
) => Promise<Buffer>;

// eslint-disable-next-line @typescript-eslint/no-require-imports -- it comes without types
const subsetFont: SubsetFont = require('subset-font');

const root = path.join(__dirname, '..');
const originals = path.join(root, 'node_modules/@expo-google-fonts');
const target = path.join(root, 'app/ui-kit/assets/fonts');

const fonts = {
  'Roboto-Regular': 'roboto/400Regular/Roboto_400Regular',
  'Roboto-Medium': 'roboto/500Medium/Roboto_500Medium',
  'Roboto-Bold': 'roboto/700Bold/Roboto_700Bold',
  'FiraSansExtraCondensed-Regular':
    'fira-sans-extra-condensed/400Regular/FiraSansExtraCondensed_400Regular',
  'FiraSansExtraCondensed-Bold': 'fira-sans-extra-condensed/700Bold/FiraSansExtraCondensed_700Bold',
  'FiraSansCondensed-Bold': 'fira-sans-condensed/700Bold/FiraSansCondensed_700Bold',
};

/** Latin with its extensions, Welsh letters, punctuation, currencies, ™, arrows, minus. */
const ranges = [
  [0x20, 0x17f],
  [0x218, 0x21b],
  [0x1e80, 0x1e85],
  [0x1ef2, 0x1ef3],
  [0x2010, 0x2044],
  [0x20a0, 0x20bf],
  [0x2122, 0x2122],
  [0x2190, 0x2193],
  [0x2212, 0x2212],
] as const;

const characters = ranges
  .flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, index) => first + index))
  .map((code) => String.fromCodePoint(code))
  .join('');

/** For phones, and for browsers. */
const formats = [
  ['ttf', 'truetype'],
  ['woff2', 'woff2'],
] as const;

async function write() {
  mkdirSync(target, { recursive: true });
  for (const [name, source] of Object.entries(fonts)) {
    const original = readFileSync(path.join(originals, `${source}.ttf`));
    for (const [ending, targetFormat] of formats) {
      const font = await subsetFont(original, characters, {
        targetFormat,
        // iOS groups the weights of a family by names 16 and 17.
        preserveNameIds: [16, 17],
        // Small capitals and other forms that no text asks for.
        noLayoutClosure: true,
        // A third of a browser's file, for coarse screens that no phone has.
        noHinting: targetFormat === 'woff2',
      });
      writeFileSync(path.join(target, `${name}.${ending}`), font);
    }
  }
  copyFileSync(path.join(originals, 'roboto/LICENSE_FONT'), path.join(target, 'Roboto.LICENSE'));
  copyFileSync(
    path.join(originals, 'fira-sans-condensed/LICENSE_FONT'),
    path.join(target, 'FiraSans.LICENSE'),
  );
}

void write();
