/*
 * Keeps a draft of the news filters, apart from those in the store, while the user edits it. The
 * draft starts from the applied filters and is filled up when the categories arrive. Confirming
 * has it judged, and only a faultless draft reaches the store and closes the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import { trackEvent } from '@/app/analytics/analytics';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { clearFiltersAction, filterNewsAction } from '@/app/store/newsSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { log } from '@/platform/log';
import type { NewsCategory } from '../model/articles';
import { FiltersComponent } from './FiltersComponent';
import { analyticsLabel, choiceOf, judge } from './filterChoice';

/** Chooses the categories and the period of the news. Nothing counts before it is confirmed. */
export function FiltersScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const applied = useAppSelector(({ news }) => news.appliedFilters);
  // Read from the store once, on mounting; a later change there does not overwrite the draft.
  const [choice, setChoice] = useState(() => choiceOf(applied));
  const [offered, setOffered] = useState<NewsCategory[]>([]);
  // A repeat is wanted only as long as no categories have come.
  const repeats = useTimesToRepeat(offered.length === 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks again when the connection is back
  useEffect(() => {
    apiCatalogue.news.pullNewsCategories().then(
      ({ resultBody: categories = [] }) => {
        setOffered(categories);
        // With no filter in force nothing is selected, so the whole offer gets marked. The updater
        // form sees the draft as it is when the answer comes, and a selection already there is
        // kept.
        setChoice((last) => (last.categories.length > 0 ? last : { ...last, categories }));
      },
      () => log.warn('The categories of the news are not known'),
    );
  }, [repeats]);

  // A fault leaves the screen open and puts the mended draft in place, so after a reversed range a
  // second press can succeed. A verdict without filters clears the store instead of saving a
  // filter that lets everything through.
  const apply = () => {
    const verdict = judge(choice, offered);
    if (verdict.fault !== undefined) {
      dispatch(showErrorMessageAction(verdict.fault));
      setChoice(verdict.mended);
      return;
    }
    dispatch(verdict.filters ? filterNewsAction(verdict.filters) : clearFiltersAction());
    navigation.goBack();
    trackEvent('News', 'news_filter_choose', analyticsLabel(choice));
    trackEvent('News', 'news_filter_apply');
  };

  // Drops the applied filters too, not just the draft.
  const discard = () => {
    dispatch(clearFiltersAction());
    navigation.goBack();
    trackEvent('News', 'news_filter_discard');
  };

  return (
    <FiltersComponent
      choice={choice}
      offered={offered}
      onApply={apply}
      onChange={setChoice}
      onDiscard={discard}
      testID="FiltersScreen"
    />
  );
}
