/*
 * Two notices about selling, both an ErrorBlock with fixed words. The caller's props are spread
 * first, so the texts and the icon set here win, while visibility and the press stay with the
 * caller.
 */
import { ErrorBlock } from '@/components/page/ErrorBlock';
import { icons } from '@/components/pictures/icons';

interface SaleNoticeProps {
  visible: boolean;
  onPress?: () => void;
  testID?: string;
}

/** For a seller who went without the recognition database at first. */
export const DownloadNotice = (props: SaleNoticeProps) => (
  <ErrorBlock
    {...props}
    icon={icons.DownloadIcon}
    mainText="Необходимо установить модуль для распознавания документов клиентов."
    subtitleText="Скачать модуль"
  />
);

export const NoSaleNotice = (props: SaleNoticeProps) => (
  <ErrorBlock
    {...props}
    mainText="На данной точке продаж пока недоступна продажа SIM через приложение Dolvenik"
  />
);
