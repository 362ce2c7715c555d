import { secondsIn } from '../data/dates';
import type { RewardRecord } from '../data/rewards';
import { ServiceError, type ServiceRequest } from '../service';

function find({ world }: ServiceRequest, code: unknown) {
  for (const [ownerId, rewards] of Object.entries(world.rewards)) {
    const record = rewards.find(({ promotionCode }) => promotionCode === code);
    if (record) return { ownerId, record };
  }
  return undefined;
}

/** The key of the text that tells why somebody can't have a reward; nothing when they can. */
function refusalOf({ type, status, isOnOffer }: RewardRecord): string | undefined {
  if (type !== 'Reward') return 'errorNotReward';
  if (status === 'Shared') return 'errorAlreadyShared';
  if (status !== 'Active') return 'errorNotActive';
  return isOnOffer ? undefined : 'errorInitiateRewardNotCalled';
}

const refusal = (name: string) => new ServiceError('The reward is refused.', `rewards.${name}`);

/** A member sends a link to one of their rewards. */
export function initiateShareReward(code: unknown, request: ServiceRequest) {
  const found = find(request, code);
  const isTheirs = found?.ownerId === request.memberId;
  if (!found || !isTheirs || found.record.type !== 'Reward' || found.record.status !== 'Active') {
    throw refusal('errorNotExist');
  }
  found.record.isOnOffer = true;
  return found.record;
}

/** Who follows the link gets a reward of their own, and the giver's is gone. */
export function shareReward(code: unknown, request: ServiceRequest) {
  const { world, memberId = '' } = request;
  const found = find(request, code);
  if (!found) throw refusal('errorNotExist');
  if (found.ownerId === memberId) throw refusal('errorSenderAndReceiverSame');
  const reason = refusalOf(found.record);
  if (reason) throw refusal(reason);

  const now = secondsIn(0);
  const received: RewardRecord = {
    ...found.record,
    promotionCode: `${found.record.promotionCode}-S`,
    shared: true,
    isOnOffer: false,
    createdDate: now,
    lastUpdatedDate: now,
  };
  Object.assign(found.record, { status: 'Shared', lastUpdatedDate: now });
  (world.rewards[memberId] ??= []).push(received);
  return received;
}
