import { auth } from './groups/auth';
import { b2bApi } from './groups/b2bApi';
import { broadBandQuestionnaireApi } from './groups/broadBandQuestionnaireApi';
import { dealerAuth } from './groups/dealerAuth';
import { dealerFilesApi } from './groups/dealerFilesApi';
import { dealerInfoApi } from './groups/dealerInfoApi';
import { dealerMonobrandKPI } from './groups/dealerMonobrandKPI';
import { dealerNewsApi } from './groups/dealerNewsApi';
import { dealerReportApi } from './groups/dealerReportApi';
import { dealerTasksApi } from './groups/dealerTasksApi';
import { dealerUser } from './groups/dealerUser';
import { eShopOrdersApi } from './groups/eShopOrdersApi';
import { form } from './groups/form';
import { news } from './groups/news';
import { orders } from './groups/orders';
import { pelorinApi } from './groups/pelorinApi';
import { qiv } from './groups/qiv';
import { sales } from './groups/sales';
import { simcard } from './groups/simcard';
import { user } from './groups/user';
import { vsm } from './groups/vsm';
import { wfmAuth } from './groups/wfmAuth';
import { wfmWorkShiftsApi } from './groups/wfmWorkShiftsApi';

/** Every call to a back end, by group and name. */
export const apiCatalogue = {
  orders,
  simcard,
  auth,
  form,
  user,
  news,
  sales,
  qiv,
  vsm,
  dealerAuth,
  dealerUser,
  dealerReportApi,
  dealerMonobrandKPI,
  dealerNewsApi,
  dealerFilesApi,
  dealerTasksApi,
  broadBandQuestionnaireApi,
  wfmWorkShiftsApi,
  wfmAuth,
  pelorinApi,
  eShopOrdersApi,
  dealerInfoApi,
  b2bApi,
};
