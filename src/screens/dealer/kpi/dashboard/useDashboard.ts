import { useEffect, useState } from 'react';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import { dealerMonobrandKPI } from '@/api/groups/dealerMonobrandKPI';
import { whileWanted } from '@/api/latestOnly';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { type AppDispatch, type RootState, useAppDispatch } from '@/app/store/store';
import type { DealerFilterDescriptor, DealerFilterEntry } from '../../model/dealerFilters';
import { updateFiltersValuesAction } from '../../model/dealerFiltersSlice';
import type { MonobrandKpiSection } from '../../model/kpi';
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
  const [outcome, setOutcome] = useState<{ offered?: DealerFilterDescriptor[] }>();
  const repeats = useTimesToRepeat(outcome !== undefined && !outcome.offered);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each repeat loads anew
  useEffect(() => {
    return whileWanted((isWanted) => {
      dealerMonobrandKPI
        .fetchMonobrandAvailableFiltersTypes()
        .catch(() => undefined)
        .then((offered) => {
          if (!isWanted()) return;
          if (offered) dispatch(storeDefaultPeriod(offered));
          setOutcome({ offered });
        });
    });
  }, [repeats, dispatch]);
  return { availableFiltersTypes: outcome?.offered, isFiltersTypesLoading: !outcome };
}

/** The figures, asked for with each new list of filters. After a failure the last ones stay. */
export function useSections(filters: DealerFilterEntry[]) {
  const dispatch = useAppDispatch();
  const [sections, setSections] = useState<MonobrandKpiSection[]>([]);
  const [ended, setEnded] = useState<{ filters: DealerFilterEntry[]; hasFailed: boolean }>();
  const isDataFetching = ended?.filters !== filters;
  const repeats = useTimesToRepeat(!isDataFetching && ended.hasFailed);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each repeat loads anew
  useEffect(() => {
    return whileWanted((isWanted) => {
      dealerMonobrandKPI
        .fetchMobobrandKPIData(filters)
        .catch(() => undefined)
        .then((answer) => {
          if (!isWanted()) return;
          if (answer) setSections(answer.data);
          else dispatch(showErrorMessageAction('При получении данных произошла ошибка'));
          setEnded({ filters, hasFailed: !answer });
        });
    });
  }, [filters, repeats, dispatch]);
  return { sections, isDataFetching, hasFailed: ended?.hasFailed ?? false };
}
