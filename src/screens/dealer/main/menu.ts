import type { ImageSourcePropType } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { navigate } from '@/app/navigation/navigationService';
import { icons } from '@/components/pictures/icons';
import { type DealerAppSlice, isPageAllowed } from '../model/dealerAppSlice';
import { DealerPageUniqueName } from '../model/dealerPages';

export interface DealerMenuItem {
  title: string;
  icon: ImageSourcePropType;
  action: () => void;
  /** The list of pages for which its row waits. */
  kind: 'Main' | 'Rest';
  pageUniqueName: string;
}

const opening = (route: 'DealerReportsScreen' | 'MonobrandKPIScreen', event: string) => () => {
  navigate(route);
  trackEvent('main_dealer', event);
};

const dealerMenuItems: DealerMenuItem[] = [
  {
    title: 'Отчеты',
    icon: icons.ReportsIcon,
    action: opening('DealerReportsScreen', 'reports'),
    kind: 'Main',
    pageUniqueName: DealerPageUniqueName.Reports,
  },
  {
    title: 'MB KPI',
    icon: icons.LocationIcon,
    action: opening('MonobrandKPIScreen', 'mb_kpi'),
    kind: 'Rest',
    pageUniqueName: DealerPageUniqueName.MbKpi,
  },
];

const SKELETON_COUNT = 2;

/** The rows of the menu from the top; a gap stands for one that is being loaded. */
export function menuRows(pages: DealerAppSlice): (DealerMenuItem | undefined)[] {
  const isLoading = {
    Main: pages.isLoadingMainAvailableDealerPages,
    Rest: pages.isLoadingRestAvailableDealerPages,
  };
  const allowed = dealerMenuItems.filter((item) => isPageAllowed(pages, item.pageUniqueName));
  const rows = allowed.map((item) => (isLoading[item.kind] ? undefined : item));
  if (!isLoading.Main && !isLoading.Rest) return rows;
  const gaps = Array.from({ length: SKELETON_COUNT }, () => undefined);
  // A main section takes the place of the first gap, and what follows it that of the next.
  return allowed[0]?.kind === 'Main' ? [...rows, ...gaps.slice(rows.length)] : [...gaps, ...rows];
}
