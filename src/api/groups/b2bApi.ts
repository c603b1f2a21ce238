import { settings } from '@/app/config/settings';
import { getConfig } from '@/app/store/activeConfig';
import { answer, number, type SureShape, text } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { getText } from '../protectedStore';
import { readAnswer } from '../readAnswer';
import { appendParamsToUrl, bearerHeader, LONGEST_WAIT } from '../requestParts';
import { path } from './calls';

interface ScannedCard {
  Msisdn?: string;
  IccId: string;
  BranchId?: string | number;
}

interface Reservation {
  mainClientPersonalAccountNumber: string;
  msisdn?: string;
  iccId?: string;
  branchId?: string | number;
}

/**
 * The business-subscriber services have their own way in: the workforce-management token and no
 * texts. A refusal fails with `response`, a missing answer without. The loader holds the seller
 * meanwhile.
 */
async function request<Data>(shape: SureShape<Data>, address: string, options: RequestInit = {}) {
  const token = await getText('wfmAccessToken');
  const headers = {
    ...(options.body !== undefined && { 'Content-Type': 'application/json' }),
    ...bearerHeader(token),
    'X-SystemId': 'Dolvenik',
    [settings.businessSubscriberHeader]: settings.businessSubscriberHeader,
  };
  const { status, data } = await withTimeLimit(LONGEST_WAIT, (signal) =>
    readAnswer(getConfig().host + address, { ...options, headers, signal }),
  );
  const response = { status, data: shape(data) };
  if (status >= 200 && status <= 299) return response;
  throw Object.assign(new Error(`Refused with status ${status}`), { response });
}

/** SIM cards of business subscribers. */
export const b2bApi = {
  /** Whether a card is a prepared subscriber; the `bCode` of a refusal with 404 tells why not. */
  checkBusinessEnvironmentAbonents: ({ Msisdn, IccId, BranchId }: ScannedCard) =>
    request(
      answer({ bCode: number }),
      appendParamsToUrl(
        path`/b2b/checkabonents/api/v1/businessenvironmentabonents/${Msisdn || IccId}/prepared`,
        { ...(Msisdn && { iccid: IccId }), ...(BranchId && { BranchId }) },
      ),
    ),
  /** Reserves a card under a client's head account; 404 means that there is no such account. */
  createReservedDolvenikAbonent: (reservation: Reservation) =>
    request(
      answer({ mainClientName: text }),
      '/b2b/personalaccounts/api/v1/reserveddolvenikabonent',
      {
        method: 'POST',
        body: JSON.stringify(reservation),
      },
    ),
};
