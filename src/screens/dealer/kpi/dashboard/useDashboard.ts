import { useLayoutEffect } from 'react';
import { dealerMonobrandKPI } from '@/api/groups/dealerMonobrandKPI';
import { useLoaded } from '@/api/useLoaded';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { type AppDispatch, type RootState, useAppDispatch } from '@/app/store/store';
import type { DealerFilterDescriptor, DealerFilterEntry } from '../../model/dealerFilters';
import { updateFiltersValuesAction } from '../../model/dealerFiltersSlice';
import { selectKpiPanel } from '../filters/kpiFilters';
import { daysOf, hasPeriod, type Period, periodDescriptor, readPeriod } from './period';

export const storePeriod = (period: Period) => (dispatch: AppDispatch) => {
  const days = daysOf(period);
  for (const filterKind of ['fromDate', 'toDate'] as const) {
    const values = days[filterKind];
    dispatch(updateFiltersValuesAction({ panelKey: 'monobrandKPI', filterKind, values }));
  }
};

const storeDefaultPeriod =
  (offered: DealerFilterDescriptor[]) => (dispatch: AppDispatch, getState: () => RootState) => {
    if (hasPeriod(selectKpiPanel(getState()))) return;
    const range = periodDescriptor(offered)?.defaultFilterValue;
    dispatch(storePeriod(readPeriod(range?.from, range?.to)));
  };

/** The filters that the gateway offers. Their default period counts until another is chosen. */
export function useFiltersTypes() {
  const dispatch = useAppDispatch();
  const loaded = useLoaded('filters', dealerMonobrandKPI.fetchMonobrandAvailableFiltersTypes);
  const offered = loaded.value;
  // Before the first picture with them, which names the period.
  useLayoutEffect(() => {
    if (offered) dispatch(storeDefaultPeriod(offered));
  }, [offered, dispatch]);
  return loaded;
}

/** The figures, asked for with each new list of filters. After a failure the last ones stay. */
export function useSections(filters: DealerFilterEntry[]) {
  const dispatch = useAppDispatch();
  return useLoaded(filters, dealerMonobrandKPI.fetchMobobrandKPIData, () =>
    dispatch(showErrorMessageAction('При получении данных произошла ошибка')),
  );
}
