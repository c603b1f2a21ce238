import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

export function unsuccessfulSearchTypeOf(
  isSearch: boolean,
  isFiltered: boolean,
  hasTools: boolean,
) {
  if (isSearch || (hasTools && !isFiltered)) return 'bySearhString';
  return isFiltered ? 'byFilters' : 'byDefaultRequest';
}

interface TasksNotFoundProps {
  unsuccessfulSearchType: ReturnType<typeof unsuccessfulSearchTypeOf>;
  isAnyTaskFiltersApplied: boolean;
  clearFiltersHandler: () => void;
}

export function TasksNotFound({
  unsuccessfulSearchType,
  isAnyTaskFiltersApplied,
  clearFiltersHandler,
}: TasksNotFoundProps) {
  const { icon, title, advice } = {
    bySearhString: {
      icon: icons.NotFoundIcon,
      title: 'По запросу ничего не найдено',
      advice: isAnyTaskFiltersApplied
        ? 'Можно поискать что-то другое или изменить настройки.'
        : 'Можно поискать что-то другое.',
    },
    byFilters: {
      icon: icons.NotFoundIcon,
      title: undefined,
      advice: 'Нет задач с выбранными настройками.',
    },
    byDefaultRequest: {
      icon: icons.SmallSuccessIcon,
      title: 'Нет задач',
      advice: 'Дождитесь, когда они появятся.',
    },
  }[unsuccessfulSearchType];

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Image source={icon} />
        <View style={styles.texts}>
          {title && (
            <TextStyled style={styles.title} title>
              {title}
            </TextStyled>
          )}
          <TextStyled>{advice}</TextStyled>
        </View>
      </View>
      {isAnyTaskFiltersApplied && (
        <Button onPress={clearFiltersHandler} title="Сбросить настройки" type="secondary" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 24, paddingTop: 24, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 15 },
});
