import type { SampleMember } from '../../sandbox/data/members';

type Member = Pick<SampleMember, 'user' | 'token' | 'permanentToken'>;

/** Where the app opens with the member signed in. */
export function signInAddress({ user, token, permanentToken }: Member): string {
  const session = { externalUserId: user.externaluserid, token, permanentToken };
  return `/?${new URLSearchParams(session)}`;
}
