import { rewriteDate } from '@/app/config/dateTexts';

/** "05 марта", by the phone's own time; empty for what is no date. */
export const orderDay = (moment?: string) => rewriteDate(moment, 'dd MMMM');
