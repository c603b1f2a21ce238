/*
 * Shows a field for each multi-select filter named in the route params and lets popups edit the
 * choices kept in the store. A tap opens a popup by its name; confirmed values go to the
 * monobrandKPI panel and return to the fields through the selector. Applying joins the period from
 * the route params with the panel's choices and hands the list to the dashboard screen. The store
 * thus changes with each confirmed popup, the list in the params only on applying.
 */
import { useState } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Select } from '@/components/fields/Select';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { SelectWithSearchPopup } from '../../choices/SelectWithSearchPopup';
import { showListPopupAction } from '../../choices/SheetList';
import { FILTER, MB_KPI_DEALER } from '../../model/analyticsLevels';
import { DealerFilterType } from '../../model/dealerFilters';
import {
  resetPanelFiltersExcludePeriodByPanelKeyAction,
  updateFiltersValuesAction,
} from '../../model/dealerFiltersSlice';
import { KPI_PATH } from '../../model/kpi';
import { IconLink } from '../iconButtons';
import type { KpiScreenProps } from '../routes';
import {
  checkDisableFilterField,
  chosenEntries,
  getFieldValuesForDisplay,
  KPI_FILTERS,
  kpiFilterOf,
  otherEntries,
  selectKpiPanel,
} from './kpiFilters';

const SCREEN = 'MonobrandKPIFiltersScreen';
const HINT = POPUP_NAMES.DEALER_MONOBRAND_LOCKED_FILTER_HINT;

const report = (event: string) => trackEvent(MB_KPI_DEALER, FILTER, event);

/** Narrows the dashboard, which learns of it only by "Применить". */
export function MonobrandKPIFiltersScreenContainer({
  navigation,
  route,
}: KpiScreenProps<typeof SCREEN>) {
  useNoPopupOnFocus();
  // Without offered types the form has no fields, just the reset link and the button, and each
  // popup gets an empty list of other filters.
  const { availableFiltersTypes = [], allSelectedFilters } = route.params;
  const dispatch = useAppDispatch();
  const panel = useAppSelector(selectKpiPanel);
  const isRelated = useAppSelector(({ dealerFilter }) => dealerFilter.isRelatedKpiFilters);
  /** Each reset gives new popups, without the ticks that were never confirmed. */
  const [resets, setResets] = useState(0);

  // The period is a month range, so it gets no field here; apply carries it over as it came.
  const fields = availableFiltersTypes.filter(({ type }) => type === DealerFilterType.MultiSelect);
  // Where the filters are related, confirming a macro region changes the panel, which unlocks the
  // region field and mounts its popup in the same render.
  const isLocked = (key: string) => checkDisableFilterField(key, panel, isRelated);

  // An offered key that is not in KPI_FILTERS still gets a field, but it has no popup, so a tap on
  // it does nothing and is not reported.
  const open = (key: string) => {
    const filter = kpiFilterOf(key);
    if (!filter) return;
    report(`${filter.filterName}_tap`);
    dispatch(showListPopupAction(filter.popupName));
  };
  const reset = () => {
    report('reset_all');
    dispatch(resetPanelFiltersExcludePeriodByPanelKeyAction('monobrandKPI'));
    // The number is part of each popup's key: from 0 to 1, "region 0" becomes "region 1", and
    // React mounts a new popup in place of the old one.
    setResets(resets + 1);
  };
  const apply = () => {
    // The period has to be added by hand, because chosenEntries skips the panel's fromDate and
    // toDate. With one region chosen the list is the month range followed by the region entry.
    const period = allSelectedFilters.filter(({ type }) => type === DealerFilterType.MonthRange);
    report('apply');
    navigation.popTo('MonobrandKPIScreen', {
      allSelectedFilters: [...period, ...chosenEntries(panel)],
    });
  };

  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="Фильтры"
      isShowRightButton={false}
      testID={SCREEN}
    >
      <FormPage foot={<ButtonOneTap onPress={apply} title="Применить" />}>
        {fields.map(({ filterKey, title = '' }) => (
          <Select
            key={filterKey}
            onPress={() => open(filterKey)}
            placeholder={title}
            testID={testId(SCREEN, filterKey)}
            value={getFieldValuesForDisplay(filterKey, panel)}
            {...(isLocked(filterKey) && {
              isDisabled: true,
              icon: icons.LockedIcon,
              iconLabel: `Почему недоступен фильтр «${title}»`,
              // A locked field has no popup mounted at all, so its icon opens the hint instead.
              // For an open field the spread value is false, which adds no props.
              onPressIcon: () => dispatch(showPopupAction({ name: HINT })),
            })}
          />
        ))}
        <IconLink icon={icons.CloseBlackIcon} onPress={reset} title="Сбросить фильтры" />
      </FormPage>
      {KPI_FILTERS.filter(({ kind }) => !isLocked(kind)).map(({ kind, above: _, ...popup }) => (
        <SelectWithSearchPopup
          key={`${kind} ${resets}`}
          {...popup}
          confirmFilters={(values) =>
            dispatch(
              updateFiltersValuesAction({ panelKey: 'monobrandKPI', filterKind: kind, values }),
            )
          }
          metricLevelName={MB_KPI_DEALER}
          savedFiltersValues={panel?.[kind]}
          templateFilterUrl={`${KPI_PATH}/dashboard/filter/${kind}/data`}
          templateFilterUrlParams={otherEntries(kind, availableFiltersTypes, panel)}
          testID={testId(SCREEN, `${kind}Popup`)}
        />
      ))}
      <MonobrandLockedFilterHintPopup />
    </ScreenWrapper>
  );
}

/**
 * Tells why a field is locked. It is mounted along with the screen and opened by name, so the lock
 * icon and this popup have to share the constant HINT.
 */
function MonobrandLockedFilterHintPopup() {
  const dispatch = useAppDispatch();
  return (
    <Popup
      name={HINT}
      oneButtonMode={{
        mainText: 'Уточните предыдущий параметр фильтра, чтобы изменить этот параметр',
        button: { text: 'Закрыть', onPress: () => dispatch(hidePopupAction()) },
      }}
    />
  );
}
