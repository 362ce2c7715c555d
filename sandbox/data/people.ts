export type Provider = 'facebook' | 'apple';

/** Somebody with an account at the sign-in providers, as their page offers them. */
export type Person = { firstName?: string; lastName?: string; email?: string };

type Entry = { name: string; facebook: Person; apple: Person };

const nia = { firstName: 'Nia', lastName: 'Vale', email: 'nia@example.test' };
const eve = { firstName: 'Eve', lastName: 'Marsh', email: 'orla@example.test' };
const robin = { firstName: 'Robin', lastName: 'Ashdown', email: 'member@example.test' };
const jay = { firstName: 'J', lastName: 'Moor', email: 'j.moor@example.test' };

/** Robin is a member already, and Eve has Orla's address. */
export const people: Record<string, Entry> = {
  robin: { name: 'Robin Ashdown', facebook: robin, apple: robin },
  nia: { name: 'Nia Vale', facebook: nia, apple: nia },
  tom: {
    name: 'Tom Reed',
    facebook: { firstName: 'Tom', lastName: 'Reed' },
    apple: { email: 'tom@example.test' },
  },
  eve: { name: 'Eve Marsh', facebook: eve, apple: eve },
  jay: { name: 'J Moor', facebook: jay, apple: jay },
};

/** By which the provider knows a person. */
export function providerUserId(provider: Provider, person: string): string {
  return `${provider}-${person}`;
}

/** The proof of a sign-in at the provider, which the member service checks. */
export function providerToken(provider: Provider, person: string): string {
  return `${provider}-token-${person}`;
}

/** Whose proof this is; undefined unless it comes from the provider's page. */
export function findPerson(provider: unknown, token: unknown, userId: unknown) {
  if (provider !== 'facebook' && provider !== 'apple') return undefined;
  const found = Object.keys(people).find((person) => providerToken(provider, person) === token);
  if (!found || providerUserId(provider, found) !== userId) return undefined;
  return people[found][provider];
}
