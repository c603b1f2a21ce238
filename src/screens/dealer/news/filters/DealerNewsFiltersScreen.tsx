/*
 * Lets the user choose which dealers' news to see, by category, period and region. The screen lays
 * the user's unsaved changes over the choice stored in the news panel and draws its fields and
 * popups from the result. Nothing reaches the store until the choice is applied, which first
 * checks it; a reset empties the stored panel at once. Both then go back to the previous screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { dealerNewsApi, newsFilterPath } from '@/api/groups/dealerNewsApi';
import { useLoaded } from '@/api/useLoaded';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Select } from '@/components/fields/Select';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { DatePickerPopup } from '@/components/pickers/DatePickerPopup';
import { NEWS_DEALER } from '@/screens/news/model/dealerArticles';
import { SelectWithSearchPopup } from '../../choices/SelectWithSearchPopup';
import { showListPopupAction } from '../../choices/SheetList';
import { namesOf } from '../../choices/valueChoice';
import { resetPanelFiltersByPanelKeyAction } from '../../model/dealerFiltersSlice';
import { newsPanel, storeInNewsPanel } from '../newsPanel';
import { chosenEntry } from '../newsRules';
import { Block, DealerNewsPeriodFilters, DealersNewsCategories } from './filterBlocks';
import {
  availableRange,
  choiceOf,
  faultOf,
  type NewsChoice,
  summaryOf,
  withBound,
} from './newsChoice';

/**
 * Each entry joins a field to its popup: `popupName` is what a tap opens, `kind` is the part of
 * the choice that both read and the popup changes, and `key` picks the path that offers the
 * values. The remaining properties are passed to the popup as they are.
 */
const AREAS = [
  {
    key: 'macroRegion',
    kind: 'selectedMacroregions',
    popupName: POPUP_NAMES.DEALER_NEWS_MACROREGION_FILTER_POPUP,
    title: 'Макрорегион',
    filterName: 'macroregion',
  },
  {
    key: 'region',
    kind: 'selectedRegions',
    popupName: POPUP_NAMES.DEALER_NEWS_REGION_FILTER_POPUP,
    title: 'Регион',
    filterName: 'region',
  },
] as const;

/** Chooses the categories, the period and the regions of the dealers' news. */
export function DealerNewsFiltersScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const stored = choiceOf(useAppSelector(newsPanel));
  // Holds only what was changed during this visit, so leaving without applying drops it and the
  // stored choice stays as it was.
  const [changes, setChanges] = useState<Partial<NewsChoice>>({});
  // One date picker serves both ends of the period; this tells which end the picked day belongs
  // to.
  const [bound, setBound] = useState<'from' | 'to'>('from');
  const categories = useLoaded(
    'categories',
    dealerNewsApi.fetchDealerNewsCategories,
    'Error while fetch news categories',
  );
  const descriptors = useLoaded(
    'descriptors',
    dealerNewsApi.fetchAvailableSearchFilters,
    'Error while fetching available date range in dealer news',
  );

  // Empty while the categories load and when they couldn't be loaded.
  const offered = categories.value ?? [];
  // Without a range the picker gets no limits.
  const range = availableRange(descriptors.value);
  // Later spreads win. With nothing stored and 7 categories offered, all 7 are chosen; cutting
  // them down to 2 puts those 2 into `changes`, which override the 7. Removing all of them leaves
  // an empty list, because the fallback looks at the stored choice and not at the changes.
  const choice: NewsChoice = {
    ...stored,
    // Without a stored choice the list shows every category.
    ...(stored.selectedCategories.length === 0 && { selectedCategories: offered }),
    ...changes,
  };
  const period = choice.selectedPeriod;
  // The merge is shallow: a new `selectedPeriod` replaces the old one whole, which is why the
  // picker builds it with `withBound` from the current period.
  const change = (changed: Partial<NewsChoice>) => setChanges((held) => ({ ...held, ...changed }));

  const apply = () => {
    // With a fault nothing is stored, and the screen stays open with the changes kept, so the user
    // can correct them.
    const fault = faultOf(choice);
    if (fault) return dispatch(showErrorMessageAction(fault));
    // Passes on the merged choice, not just the changes, so categories filled in by default go
    // along too.
    storeInNewsPanel(choice);
    trackEvent(NEWS_DEALER, 'news_filter_choose', summaryOf(choice));
    trackEvent(NEWS_DEALER, 'news_filter_apply');
    return navigation.goBack();
  };
  // The unsaved changes need no clearing, since they aren't stored.
  const discard = () => {
    dispatch(resetPanelFiltersByPanelKeyAction('news'));
    trackEvent(NEWS_DEALER, 'news_filter_discard');
    navigation.goBack();
  };

  // The popups stand beside the form and report back through `change`. The region popup gets the
  // macro-regions of the current choice as a parameter, so one picked a moment ago counts before
  // it is applied; the macro-region popup gets none.
  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="Настройка показа новостей"
      isShowRightButton={false}
      testID="DealerNewsFiltersScreen"
    >
      <FormPage
        foot={
          <>
            <ButtonOneTap buttonStyle={styles.apply} onPress={apply} title="Показать новости" />
            <ButtonOneTap onPress={discard} title="Сбросить настройки" type="secondary" />
          </>
        }
      >
        <Block isLoading={categories.isLoading} title="Категории новостей">
          <DealersNewsCategories
            chosen={choice.selectedCategories}
            offered={offered}
            onChange={(selectedCategories) => change({ selectedCategories })}
          />
        </Block>
        <Block isLoading={descriptors.isLoading} title="Период новостей">
          <DealerNewsPeriodFilters
            choice={choice}
            onChange={change}
            onPickBound={setBound}
            range={range}
          />
        </Block>
        <Block title="Фильтры по регионам">
          {AREAS.map(({ kind, popupName, title }) => (
            <Select
              key={kind}
              onPress={() => dispatch(showListPopupAction(popupName))}
              placeholder={title}
              value={namesOf(choice[kind])}
            />
          ))}
        </Block>
      </FormPage>
      <DatePickerPopup
        date={bound === 'from' ? period.fromDate : period.toDate}
        maximumDate={range?.toDate}
        minimumDate={range?.fromDate}
        onSelectDate={(day) => change({ selectedPeriod: withBound(period, bound, day) })}
      />
      {AREAS.map(({ key, kind, ...popup }) => (
        <SelectWithSearchPopup
          key={key}
          {...popup}
          confirmFilters={(values) => change({ [kind]: values })}
          savedFiltersValues={choice[kind]}
          templateFilterUrl={newsFilterPath(key)}
          templateFilterUrlParams={
            key === 'region' ? chosenEntry('macroRegion', choice.selectedMacroregions) : []
          }
        />
      ))}
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ apply: { marginBottom: 4 } });
