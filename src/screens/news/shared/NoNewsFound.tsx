import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { hasNewsFilters } from '@/app/store/newsSlice';
import { useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { checkNewsFiltersSelected } from '@/screens/dealer/model/dealerNews';
import { newsArea } from '../newsTexts';

interface NoNewsFoundProps {
  showAllNewsHandler: () => void;
  clearFiltersHandler: () => void;
  isDealerNews?: boolean;
  testID?: string;
}

/** Stands in place of an empty list, and offers the ways to a fuller one. */
export function NoNewsFound({
  showAllNewsHandler,
  clearFiltersHandler,
  isDealerNews = false,
  testID,
}: NoNewsFoundProps) {
  const isFiltered = useAppSelector(
    (state) => hasNewsFilters(state) || checkNewsFiltersSelected(state),
  );
  useEffect(() => {
    trackEvent(newsArea(isDealerNews), 'news_not_found');
  }, [isDealerNews]);

  return (
    <View style={styles.block} testID={testID}>
      <View style={styles.row}>
        <Image source={icons.NotFoundIcon} />
        <View style={styles.texts}>
          <TextStyled style={styles.title} title>
            По запросу ничего не найдено
          </TextStyled>
          <TextStyled>Можно поискать что-то другое или изменить настройки поиска.</TextStyled>
        </View>
      </View>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 6 },
  title: { fontSize: 15 },
  button: { marginBottom: 0 },
});
