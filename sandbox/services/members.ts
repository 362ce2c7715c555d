import { randomUUID } from 'node:crypto';
import type { SampleMember } from '../data/members';
import { refuse, type Route, type ServiceAnswer, type ServiceRequest } from '../service';
import { isVerified } from './authorizer';

const FIRST_CODE_ID = 1_000_000_000_000;

export const memberRoutes: Route[] = [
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
        const { externaluserid, email, checkEmail, qrCode, phone } = member.user;
        const { sessionId, mobileNumber: _, ...changes } = Object(request.body);
        const isProven = isVerified(request.world, changes.phone, sessionId);
        if (changes.phone && changes.phone !== phone && !isProven) {
          return refuse(400, 'otp.invalidRequest');
        }
        const own = { externaluserid, email, checkEmail, qrCode };
        member.user = { ...member.user, ...changes, ...own };
        if (isProven) member.user.isPhoneVerified = true;
        return { body: { user: member.user } };
      }),
  },
  {
    method: 'POST',
    path: '/api/v3/members/:id/qrcode',
    handle: (request) =>
      forMember(request, request.params.id, ({ user }) => {
        const number = request.world.nextQrCodeNumber++;
        return {
          body: {
            qrcode: `VEXA-${user.externaluserid}-${number}`,
            randomUniqueId: FIRST_CODE_ID + number,
            timestamp: Math.floor(Date.now() / 1000),
          },
        };
      }),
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
