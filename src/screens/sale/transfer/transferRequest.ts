import { answerOf } from '@/api/requestParts';
import { newUuid } from '@/platform/random/uuid';
import type { SellSimClientData } from '../model/saleRecord';
import { recordedClient } from '../registration/saleBodies';
import { inBackEndTime } from './portingTime';

/** Unlike a sale it keeps an empty e-mail and the whole address, and names its one card without a list. */
export function transferRequest(data: SellSimClientData, signature: string) {
  const { portingDate, portingNumber, phoneForNotify } = data.mnpInfo ?? {};
  const [card] = data.infoData ?? [];
  return {
    requestUuid: newUuid(),
    ...recordedClient(data),
    clientInfo: {
      ...data.clientInfo,
      signature,
      portingDate: portingDate && inBackEndTime(portingDate),
      mnpMsisdn: portingNumber,
      contactPhone: phoneForNotify || undefined,
    },
    subscriberInfo: { ICC: card?.ICC, msisdn: card?.phoneNumber },
    geolocation: data.geolocation,
    isConfirmData: true,
  };
}

/** What the result says of a transfer that failed. */
export function failedTransfer(failure: unknown) {
  const { resultTitle, message, resultInfo, warnings } = answerOf(failure);
  return {
    success: false,
    resultTitle: resultTitle || message || null,
    resultInfo: resultInfo || warnings?.[0] || null,
  };
}
