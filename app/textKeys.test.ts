import { readdirSync, readFileSync } from 'node:fs';

import { EnvUtils } from '#/core/config/EnvUtils';
import { getParamFromObject } from '#/core/records/getParamFromObject';
import { builtInTranslations } from '#/core/texts/translationsStore';

/** Dotted names in quotes, such as "global.ok", except for paths of settings. */
const dottedName = /(?<!getEnvParam(?:OrThrow)?\(\s*)['"]([a-z]\w*(?:\.\w+)+)['"]/gi;

/** Names that look like the key of a text but aren't. */
const others = [
  'User.tokens.token',
  'category.empty',
  'dom.iterable',
  'fuse.js',
  'help.contactUs',
  'numbers.vexaDeliveryUberSupportPhoneNumber',
  'rewards.errorAlreadyShared',
  'rewards.errorShareOther',
  'style.load',
];

const isText = (key: string) => typeof getParamFromObject(builtInTranslations.en, key) === 'string';

const isSetting = (path: string) => getParamFromObject(EnvUtils.getConfigs(), path) !== undefined;

test('every text key that the code names exists', () => {
  const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !/\.test\.|Fixture\.|^core.config/.test(file),
  );
  const missing = files.flatMap((file) =>
    [...readFileSync(`${__dirname}/${file}`, 'utf8').matchAll(dottedName)]
      .map(([, name]) => name)
      .filter((name) => !isText(name) && !isSetting(name) && !others.includes(name))
      .map((name) => `${file}: add "${name}" to core/texts/en/, or to this test's list of others`),
  );
  expect(missing).toEqual([]);
});
