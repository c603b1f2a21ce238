/*
 * Tells the reader that the search found nothing, offers one or two buttons to widen it, and
 * reports the empty result to analytics. It changes no list itself: the buttons call handlers that
 * the parent passes in, and the parent decides what is shown next. The dealer flag affects only
 * the area under which the event is reported.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { EmptyListNote } from '@/components/lists/EmptyListNote';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { newsArea } from '../newsTexts';

interface NoNewsFoundProps {
  /** Whether a filter narrows the list. */
  isFiltered: boolean;
  showAllNewsHandler: () => void;
  /**
   * Reachable only while `isFiltered` is true, since its button is not drawn otherwise.
   */
  clearFiltersHandler: () => void;
  isDealerNews?: boolean;
  testID?: string;
}

/** Stands in place of an empty list, and offers the ways to a fuller one. */
export function NoNewsFound({
  isFiltered,
  showAllNewsHandler,
  clearFiltersHandler,
  isDealerNews = false,
  testID,
}: NoNewsFoundProps) {
  // An effect, so that further renders with the same `isDealerNews` send nothing more; a change of
  // the flag reports again under the other area.
  useEffect(() => {
    trackEvent(newsArea(isDealerNews), 'news_not_found');
  }, [isDealerNews]);

  return (
    <View style={styles.block} testID={testID}>
      <EmptyListNote
        advice="Можно поискать что-то другое или изменить настройки поиска."
        icon={icons.NotFoundIcon}
        title="По запросу ничего не найдено"
      />
      <ButtonOneTap
        buttonStyle={styles.button}
        onPress={showAllNewsHandler}
        testID={testId(testID, 'ShowAll')}
        title="Показать все новости"
      />
      {isFiltered && (
        <ButtonOneTap
          buttonStyle={styles.button}
          onPress={clearFiltersHandler}
          testID={testId(testID, 'ClearFilters')}
          title="Сбросить настройки"
          type="blackStroke"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 30, paddingVertical: 16, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  button: { marginBottom: 0 },
});
