import { randomUUID } from 'node:crypto';
import { createMember, type MemberRecord, type SampleMember } from '../data/members';
import { findPerson, type Provider } from '../data/people';
import { createOffers } from '../data/rewards';
import { refuse, type Route, type ServiceAnswer, type ServiceRequest } from '../service';
import type { World } from '../world';
import { isVerified } from './authorizer';

/** The ways into an account: with a password, with an outside identity, and as a new member. */
export const signUpRoutes: Route[] = [
  {
    method: 'POST',
    path: '/api/v1/members/login',
    handle: (request) => {
      const { email, password } = Object(request.body);
      const member = findByEmail(request.world, email);
      const onlyWay = member && onlyProvider(member);
      if (hasStrangeCaptcha(request)) return refuse(400, 'signUp.recaptchaFailedMessage');
      if (onlyWay) return refuse(409, `loginAttempt.errorAccountExistWith${onlyWay}`);
      if (!member || member.password !== password) {
        return refuse(401, 'loginAttempt.invalidCredentials');
      }
      return signIn(member);
    },
  },
  {
    method: 'POST',
    path: '/api/v3/members/login',
    handle: (request) => {
      const { provider, providerToken, providerUserId } = Object(request.body);
      if (hasStrangeCaptcha(request)) return refuse(400, 'signUp.recaptchaFailedMessage');
      if (!findPerson(provider, providerToken, providerUserId)) {
        return refuse(401, '401.providerToken');
      }
      const member = request.world.members.find(
        ({ identities }) => identities[provider as Provider] === providerUserId,
      );
      return member ? signIn(member) : refuse(404, '404.memberNotFound');
    },
  },
  { method: 'POST', path: '/api/v1/members/register', handle: register },
  { method: 'POST', path: '/api/v3/members/register', handle: register },
  {
    method: 'POST',
    path: '/api/v1/members/forgotpassword',
    handle: ({ world, body, origin }) => {
      const { email } = Object(body);
      const member = findByEmail(world, email);
      const onlyWay = member && onlyProvider(member);
      if (onlyWay) return refuse(409, `forgotPassword.${onlyWay}ChangePwd`);
      if (member) {
        const link = `${origin}/dev/pages/new-password/${member.user.externaluserid}`;
        world.inbox.unshift({ to: member.user.email, text: 'Choose a new password.', link });
      }
      return { body: {} };
    },
  },
  {
    method: 'POST',
    path: '/api/v1/members/activation',
    handle: ({ world, body, origin }) => {
      const member = findByEmail(world, Object(body).email);
      if (!member) return refuse(404, '404.memberNotFound');
      sendActivation(world, member, origin);
      return { body: {} };
    },
  },
];

function register(request: ServiceRequest): ServiceAnswer {
  const { world, headers, origin } = request;
  const { email, password, phone, sessionId, provider, providerToken, providerUserId, ...given } =
    Object(request.body);
  const isProvided = request.path.startsWith('/dev/api/v3/');
  const person = isProvided && findPerson(provider, providerToken, providerUserId);
  const known = findByEmail(world, email);
  const onlyWay = known && onlyProvider(known);

  if (hasStrangeCaptcha(request)) return refuseField(400, 'signUp.recaptchaFailedMessage');
  if (isProvided && !person) return refuseField(401, '401.providerToken');
  if (onlyWay) return refuseField(409, `signUp.errorAccountExistWith${onlyWay}`);
  if (known) return refuseField(409, 'signUp.registrationFailedMessage');
  if (phone && !isVerified(world, phone, sessionId)) return refuseField(400, 'otp.invalidRequest');

  const address = String(email).toLowerCase();
  const details: Partial<MemberRecord> = {
    phone: phone ?? null,
    isPhoneVerified: Boolean(phone),
    checkEmail: Boolean(person && person.email === address),
    optIn: given.optIn === true,
    OptinNotification_pc: given.notifications === true,
    countrycode__c: headers.countrycode === 'IE' ? 'IE' : 'GB',
  };
  const id = `M${world.nextMemberNumber++}`;
  const member = createMember(id, given.firstName, given.lastName, address, details, {
    password: isProvided ? undefined : String(password),
    identities: isProvided ? { [provider]: providerUserId } : {},
    token: randomUUID(),
    permanentToken: randomUUID(),
  });
  world.members.push(member);
  world.rewards[id] = createOffers(`OF-${id}-`);
  if (!member.user.checkEmail) sendActivation(world, member, origin);
  return signIn(member);
}

function signIn({ token, permanentToken, user }: SampleMember): ServiceAnswer {
  return { headers: { token, permanenttoken: permanentToken }, body: { user } };
}

function findByEmail({ members }: World, email: unknown): SampleMember | undefined {
  return members.find(({ user }) => user.email === String(email).toLowerCase());
}

/** The provider through which alone somebody can sign in, as the texts' keys write it. */
function onlyProvider({ password, identities }: SampleMember): string | undefined {
  if (password !== undefined) return undefined;
  return identities.facebook ? 'Facebook' : 'Apple';
}

/** A valid token is empty, or names the same action as the header. */
function hasStrangeCaptcha({ headers, body }: ServiceRequest): boolean {
  const { captchaResponse } = Object(body);
  return Boolean(captchaResponse) && captchaResponse.split('.')[1] !== headers.captchaactionname;
}

/** Refuses in the shape that a registration has for it. */
function refuseField(status: number, code: string): ServiceAnswer {
  return { status, body: { message: { msg: code } } };
}

function sendActivation(world: World, { user }: SampleMember, origin: string) {
  world.inbox.unshift({
    to: user.email,
    text: 'Confirm your e-mail address.',
    link: `${origin}/dev/pages/confirm/${user.externaluserid}`,
  });
}
