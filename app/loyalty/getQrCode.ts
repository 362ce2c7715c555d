import { EnvUtils } from '#/core/config/EnvUtils';
import { isRecord } from '#/core/records/isRecord';
import { isApiFailure, noAnswer } from '#/core/rest/ApiResult';
import { apiV3, restPost } from '#/core/rest/restRequest';

/** A member's code for the counter, as the service issued it. */
export type QrCodeData = {
  /** `externaluserid` of its member. */
  userId: string;
  /** What the symbol holds. */
  qrCode: string;
  /** For people, under the symbol. */
  id: string | number;
  /** Of its issue, in milliseconds on the service's clock. */
  timestamp: number;
  /** In milliseconds on the phone's clock. */
  receivedAt?: number;
};

type QrCodeAnswer = { qrcode: string; randomUniqueId: string | number; timestamp: number };

const isAnswer = (body: unknown): body is QrCodeAnswer =>
  isRecord(body) && typeof body.qrcode === 'string' && Number.isFinite(body.timestamp);

/** Has a new code issued; the message of a failure is the service's. */
export async function getQrCode(userId: string): Promise<QrCodeData> {
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.memberQrCode', { externaluserid: userId });
  const answer = await restPost(path, {}, apiV3());
  if (isApiFailure(answer)) throw new Error(answer.message ?? noAnswer.message);
  if (!isAnswer(answer)) throw new Error(noAnswer.message);
  const { qrcode, randomUniqueId, timestamp } = answer;
  return {
    userId,
    qrCode: qrcode,
    id: randomUniqueId,
    timestamp: timestamp * 1000,
    receivedAt: Date.now(),
  };
}
