import { randomUUID } from 'node:crypto';
import type { SampleMember } from '../data/members';
import { refuse, type Route, type ServiceAnswer, type ServiceRequest } from '../service';

export const memberRoutes: Route[] = [
  {
    method: 'POST',
    path: '/api/v1/members/login',
    handle: ({ world, body }) => {
      const { email, password } = Object(body);
      const member = world.members.find(
        (each) => each.user.email === String(email).toLowerCase() && each.password === password,
      );
      if (!member) return refuse(401, 'loginAttempt.invalidCredentials');
      return {
        headers: { token: member.token, permanenttoken: member.permanentToken },
        body: { user: member.user },
      };
    },
  },
  {
    method: 'POST',
    path: '/api/v1/members/logout',
    handle: (request) =>
      forMember(request, Object(request.body).externaluserid, (member) => {
        member.token = randomUUID();
        member.permanentToken = randomUUID();
        return { body: {} };
      }),
  },
  {
    method: 'GET',
    path: '/api/v1/members/:id',
    handle: (request) => forMember(request, request.params.id, ({ user }) => ({ body: { user } })),
  },
  {
    method: 'PUT',
    path: '/api/v1/members/:id',
    handle: (request) =>
      forMember(request, request.params.id, (member) => {
        const { externaluserid } = member.user;
        member.user = { ...member.user, ...Object(request.body), externaluserid };
        return { body: { user: member.user } };
      }),
  },
  {
    method: 'POST',
    path: '/api/v1/members/activation',
    handle: ({ world, body }) => {
      const isKnown = world.members.some(({ user }) => user.email === Object(body).email);
      return isKnown ? { body: {} } : refuse(404, '404.memberNotFound');
    },
  },
  { method: 'POST', path: '/api/v1/members/createdevices', handle: () => ({ body: {} }) },
];

/** Lets members at their own record only. */
function forMember(
  { world, memberId }: ServiceRequest,
  id: unknown,
  handle: (member: SampleMember) => ServiceAnswer,
): ServiceAnswer {
  const member = world.members.find(({ user }) => user.externaluserid === id);
  return member && memberId === id ? handle(member) : refuse(401, '401.invalidUserToken');
}
