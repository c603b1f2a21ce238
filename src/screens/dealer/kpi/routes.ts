import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { DealerFilterDescriptor, DealerFilterEntry } from '../model/dealerFilters';

export type KpiRoutes = {
  /** The menu opens it without parameters; they hold the filters that were applied since. */
  MonobrandKPIScreen: { allSelectedFilters: DealerFilterEntry[] } | undefined;
  MonobrandKPIFiltersScreen: {
    /** None when they failed to load. */
    availableFiltersTypes?: DealerFilterDescriptor[];
    allSelectedFilters: DealerFilterEntry[];
  };
  MonobrandKPINotificationScreen: undefined;
};

export type KpiScreenProps<Name extends keyof KpiRoutes> = NativeStackScreenProps<KpiRoutes, Name>;
