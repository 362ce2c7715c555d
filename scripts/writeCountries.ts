// Writes the countries that the forms offer, so that the package they come from stays out of the
// app. Run: npx tsx scripts/writeCountries.ts
import path from 'node:path';

import countries from 'i18n-iso-countries';
import english from 'i18n-iso-countries/langs/en.json';

import { writeSource } from './helpers/writeSource';

/** Where most of our customers live. */
const first = ['GB', 'IE'];

/** The names that people look for: the official ones would put China under P. */
const commonNames: Record<string, string> = {
  CD: 'Congo (Democratic Republic)',
  CG: 'Congo (Republic)',
  CI: "Côte d'Ivoire",
  CN: 'China',
  CZ: 'Czechia',
  GM: 'Gambia',
  IR: 'Iran',
  MK: 'North Macedonia',
  PS: 'Palestine',
  RU: 'Russia',
  TW: 'Taiwan',
  TZ: 'Tanzania',
};

countries.registerLocale(english);

function nameOf(code: string): string {
  const name = commonNames[code] ?? countries.getName(code, 'en');
  if (!name) throw new Error(`No English name for "${code}"`);
  return name;
}

function byRankAndName(one: string, other: string): number {
  const rank = (code: string) => (first.includes(code) ? first.indexOf(code) : first.length);
  return rank(one) - rank(other) || nameOf(one).localeCompare(nameOf(other), 'en');
}

async function write() {
  const rows = Object.keys(countries.getAlpha2Codes())
    .sort(byRankAndName)
    .map((code) => [countries.alpha2ToNumeric(code), nameOf(code)]);

  const target = path.join(__dirname, '../app/ui-kit/forms/countries.ts');
  const source = `// Written by scripts/writeCountries.ts from i18n-iso-countries (MIT).

/** Every country as its ISO 3166-1 numeric code and its English name. */
export const countries: readonly (readonly [code: string, name: string])[] = ${JSON.stringify(rows)};
`;
  await writeSource(target, source);
}

void write();
