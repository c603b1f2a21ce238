/*
 * Puts the seller back end together as one service: one address pattern for its five environments,
 * one form for refused requests, and one flat list of calls gathered from the modules of each
 * subject. The modules export lists, which are spread here, so a new group of calls belongs to
 * this service only once its list is added below.
 */
import type { Service } from '../core/service';
import { homeInternetSellerCalls } from '../homeInternet/verification';
import { partnerBroadbandCalls } from '../partnerBroadband';
import { businessCalls } from './business';
import { chatSignature } from './chatSignature';
import { fileStore } from './fileStore';
import { handbooks } from './handbooks';
import { newNumbers } from './newNumbers';
import { newsCalls } from './news';
import { numberTransfer } from './numberTransfer';
import { outletCalls } from './outlets';
import { portalSignIn } from './portalSignIn';
import { profile } from './profile';
import { promoCodeCalls } from './promoCodes';
import { questionnaireCalls } from './questionnaire';
import { registration } from './registration';
import { reportCalls } from './reports';
import { salesHistory } from './salesHistory';
import { shopDirectory } from './shopDirectory';
import { signIn } from './signIn';
import { simCardCalls } from './simCards';
import { smsCodes } from './smsCodes';
import { webShopOrders } from './webShopOrders';

/** The seller back end. Its environments are doors to the same people, cards and sales. */
export const sellerBackEnd: Service = {
  addresses: ['/seller/:environment{prod|stage|test|dev|canary}'],
  // The reason goes out twice, as resultInfo and as message, so a reader of either finds it. The
  // status is not repeated in the body: a sales report asked for with a malformed time gets status
  // 400 and the reason in message.
  refusal: (_status, reason) => ({
    resultType: 'ERROR',
    resultTitle: 'Неверный запрос',
    resultInfo: reason,
    message: reason,
  }),
  calls: [
    ...signIn,
    ...smsCodes,
    ...registration,
    ...profile,
    ...outletCalls,
    ...fileStore,
    ...simCardCalls,
    ...newNumbers,
    ...numberTransfer,
    ...shopDirectory,
    ...webShopOrders,
    ...handbooks,
    ...questionnaireCalls,
    ...reportCalls,
    ...salesHistory,
    ...promoCodeCalls,
    ...businessCalls,
    ...homeInternetSellerCalls,
    ...partnerBroadbandCalls,
    ...portalSignIn,
    ...newsCalls,
    ...chatSignature,
  ],
};
