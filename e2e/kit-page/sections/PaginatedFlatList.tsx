/*
 * Shows the paginated list with three made-up sources: several pages, one page of ten thousand
 * rows, and nothing. The tabs choose the source, whose function becomes the list's `api`; the list
 * calls it with filters and a page number and gets `content` after a delay. The items are plain
 * numbers, from which a row derives its title and the length of its text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { Tabs } from '@/components/controls/Tabs';
import { PaginatedFlatList } from '@/components/lists/PaginatedFlatList';
import { TextStyled } from '@/components/text/TextStyled';

const TEXT = 'Новый тариф для тех, кто часто бывает в дороге, и скидка на второй месяц связи.';

/**
 * Counts up from `first`: `numbers(40, 20)` gives 40 to 59.
 */
const numbers = (first: number, count: number) =>
  Array.from({ length: count }, (_, place) => first + place);

/**
 * Answers after 700 ms, long enough to see the loading rows; `setTimeout` hands its third argument
 * to `resolve`. The comma in `<Answer,>` keeps TSX from reading it as a tag.
 */
const later = <Answer,>(answer: Answer) =>
  new Promise<Answer>((resolve) => setTimeout(resolve, 700, answer));

/**
 * Pages count from 0. `pages` fills pages 0 to 3, which makes 80 rows numbered 0 to 79, and
 * answers with an empty page from 4 on. Kept outside the component so that each function stays the
 * same between renders.
 */
const sources = {
  pages: (_filters: object, page: number) =>
    later({ content: page < 4 ? numbers(page * 20, 20) : [] }),
  tenThousand: (_filters: object, page: number) =>
    later({ content: page === 0 ? numbers(0, 10_000) : [] }),
  empty: () => later({ content: [] }),
};

/**
 * Cuts the text to between 20 and 79 characters so that rows differ in height, yet a given number
 * always looks the same: 1 gives 57 characters, 2 gives 34. The last row goes without the line
 * below it.
 */
function Row({ number, isLast }: { number: number; isLast: boolean }) {
  return (
    <View style={[styles.row, !isLast && styles.line]}>
      <TextStyled title>Новость № {number}</TextStyled>
      <TextStyled>{TEXT.slice(0, 20 + ((number * 37) % 60))}</TextStyled>
    </View>
  );
}

export default function PaginatedFlatListSection() {
  // Holds a key of `sources`, which is why the tab values must be spelled like those keys.
  const [source, setSource] = useState<keyof typeof sources>('pages');
  return (
    <View style={styles.page}>
      <Tabs
        activeTab={source}
        onChangeTab={setSource}
        tabs={[
          { label: 'Страницы', value: 'pages' },
          { label: '10 000', value: 'tenThousand' },
          { label: 'Пусто', value: 'empty' },
        ]}
      />
      <PaginatedFlatList<number>
        api={sources[source]}
        disableRefreshing={false}
        failureText="Не удалось загрузить новости"
        isDealerApi
        keyExtractor={String}
        ListEmptyComponent={<TextStyled style={styles.row}>Новостей нет</TextStyled>}
        renderItem={(number, _, isLast) => <Row isLast={isLast} number={number} />}
        renderLoadingItem={() => <View style={[styles.row, styles.loading]} />}
        testID="List"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  row: { padding: 16 },
  line: { borderBottomWidth: 1, borderColor: colors.veryLightGray2 },
  loading: { height: 120, margin: 16, borderRadius: 10, backgroundColor: colors.lightGray3 },
});
