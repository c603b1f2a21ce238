/*
 * Explains an empty task list. The first function turns the state of the list into one of three
 * reasons, and the component picks the icon and texts for that reason and offers to reset the
 * filters when some are applied.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { EmptyListNote } from '@/components/lists/EmptyListNote';
import { icons } from '@/components/pictures/icons';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

/**
 * The search is checked first: a search under filters gives 'bySearhString', filters alone give
 * 'byFilters', and a list with neither search, filters nor tools gives 'byDefaultRequest'.
 */
export function unsuccessfulSearchTypeOf(
  isSearch: boolean,
  isFiltered: boolean,
  hasTools: boolean,
) {
  if (isSearch || (hasTools && !isFiltered)) return 'bySearhString';
  return isFiltered ? 'byFilters' : 'byDefaultRequest';
}

interface TasksNotFoundProps {
  /**
   * Derived from the function, so a new reason there fails to compile here until it has a note.
   */
  unsuccessfulSearchType: ReturnType<typeof unsuccessfulSearchTypeOf>;
  /**
   * Separate from the reason, since a search may come up empty while filters are on; the reset
   * button is then shown too.
   */
  isAnyTaskFiltersApplied: boolean;
  clearFiltersHandler: () => void;
}

export function TasksNotFound({
  unsuccessfulSearchType,
  isAnyTaskFiltersApplied,
  clearFiltersHandler,
}: TasksNotFoundProps) {
  // The notes are built on each render because one advice depends on the filters.
  const note = {
    bySearhString: {
      icon: icons.NotFoundIcon,
      title: 'По запросу ничего не найдено',
      advice: isAnyTaskFiltersApplied
        ? 'Можно поискать что-то другое или изменить настройки.'
        : 'Можно поискать что-то другое.',
    },
    byFilters: {
      icon: icons.NotFoundIcon,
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
      <EmptyListNote {...note} />
      {isAnyTaskFiltersApplied && (
        <Button onPress={clearFiltersHandler} title="Сбросить настройки" type="secondary" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 24, paddingTop: 24, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
