/*
 * Shows the dealer's tasks as a paged list with a search field for the task number and a button
 * that leads to the filters. What the list asks for comes from the shared task list context, while
 * the store's filter panel merely helps to decide whether something is filtered. The delayed
 * search text picks the call: a number goes to the look-up by id, an empty text to one of the two
 * list calls. Rows report a press through openTask, and an empty result is explained by
 * TasksNotFound, which can also clear the filters.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { KeptAnswers } from '@/api/useLoaded';
import { trackEvent } from '@/app/analytics/analytics';
import { useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { PaginatedFlatList } from '@/components/lists/PaginatedFlatList';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { FilterButton } from '@/components/search/FilterButton';
import { SEARCH_BAR_HEIGHT, SlidingSearchBar } from '@/components/search/SlidingSearchBar';
import { useDelayedSearch } from '@/components/search/useDelayedSearch';
import { useSlidingSearchBar } from '@/components/search/useSlidingSearchBar';
import { testId } from '@/components/testId';
import { TASKS_DEALER } from '../../model/analyticsLevels';
import { resetPanelFiltersByPanelKeyAction } from '../../model/dealerFiltersSlice';
import type { DealerTaskListItem } from '../../model/tasks';
import { updateDealerCountersActions } from '../../portalState';
import { checkTaskFiltersApplied, narrowsTheList } from '../filters/taskFilters';
import type { DealerTasksRoutes } from '../routes';
import { useTaskListContext } from '../taskListContext';
import { TaskItem } from './TaskItem';
import { TasksNotFound, unsuccessfulSearchTypeOf } from './TasksNotFound';

/**
 * Serves as route name in the props' type, as the wrapper's test id and as the prefix of the inner
 * ones.
 */
const SCREEN = 'DealerTasksScreen';
/**
 * Taken out once at module level, so the list gets the same function on each render until the mode
 * itself changes.
 */
const { fetchAllTasks, fetchOnlyMyTasks, fetchTaskById } = dealerTasksApi;

/** The tasks that the user may see, or those that wait for the user, or one by its number. */
export function DealerTasksScreen({
  navigation,
}: NativeStackScreenProps<DealerTasksRoutes, typeof SCREEN>) {
  const dispatch = useAppDispatch();
  const taskList = useTaskListContext();
  // The whole object is kept beside these two fields because the sliding bar below takes the
  // object itself.
  const { allSelectedFilters, isShowOnlyMyTasks } = taskList;
  // The panel holds what is chosen in the store, the context what was applied to the list; either
  // one lights the filter button.
  const isPanelSet = useAppSelector(({ dealerFilter }) =>
    checkTaskFiltersApplied(dealerFilter.filtersPanels.tasks),
  );
  const search = useDelayedSearch({
    delay: 500,
    emptiesAtOnce: true,
    onSearch: (number) => trackEvent(TASKS_DEALER, 'search', number),
  });
  // The list begins anew at its top after a changed task too, and when the same filters are applied.
  const bar = useSlidingSearchBar(taskList);
  // The initializer makes one Map per mounted screen. A Map made in the render body would hand
  // KeptAnswers a new, empty one each time.
  const [lookUps] = useState(() => new Map());
  useNoPopupOnFocus();
  // Tied to mounting, so coming back from a task opened on top of the list is not counted as
  // another opening.
  useEffect(() => trackEvent(TASKS_DEALER, 'tasks_open'), []);

  // Judged by the delayed text, not the typed one, so that the call and the string passed to the
  // list change together.
  const isSearch = search.delayed !== '';
  // An applied entry with an empty values array does not count: with just a status entry of values
  // [] and nothing else set, this is false.
  const isFiltered = isPanelSet || isShowOnlyMyTasks || allSelectedFilters.some(narrowsTheList);
  // Who has no tasks at all has nothing to search or filter; once there, both stay.
  const [hasTools, setHasTools] = useState(false);
  // Setting state while rendering makes React render again at once; the check of hasTools keeps
  // that from looping.
  if (isFiltered && !hasTools) setHasTools(true);

  // Both places must be emptied. If the store's panel kept its choice, isPanelSet would stay true
  // and the button would look lit over an unfiltered list.
  const clearFilters = () => {
    dispatch(resetPanelFiltersByPanelKeyAction('tasks'));
    taskList.apply({ allSelectedFilters: [], isShowOnlyMyTasks: false });
  };
  const openFilters = () => {
    navigation.navigate('DealerTasksFiltersScreen');
    trackEvent(TASKS_DEALER, 'filter_open');
  };
  const openTask = (taskId: number, initiatorPhotoUuid: string) => {
    navigation.navigate('DealerTaskDetailsScreen', { taskId, initiatorPhotoUuid });
    trackEvent(TASKS_DEALER, 'task_open');
  };
  // Applies while nothing is searched; a search by number takes precedence over the choice of the
  // user's own tasks.
  const listCall = isShowOnlyMyTasks ? fetchOnlyMyTasks : fetchAllTasks;

  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="Задачи"
      hideBackButton
      invertedColor={false}
      right={hasTools && <FilterButton isOn={isFiltered} onPress={openFilters} />}
      testID={SCREEN}
    >
      <SlidingSearchBar
        hasField={hasTools}
        isClearable
        isHidden={bar.isHidden}
        keyboardType="number-pad"
        onChangeText={search.setTyped}
        testID={testId(SCREEN, 'Search')}
        title="Поиск по номеру"
        value={search.typed}
      >
        <KeptAnswers value={lookUps}>
          <PaginatedFlatList<DealerTaskListItem>
            additionalActionAfterGetData={() => setHasTools(true)}
            api={isSearch ? fetchTaskById : listCall}
            contentContainerStyle={styles.rows}
            delayedSearchString={search.delayed}
            disableRefreshing={false}
            failureText="Не удалось загрузить задачи"
            filters={allSelectedFilters}
            isDealerApi
            isDealerTaskSearchRequest={isSearch}
            isNeedImmediatelyUpdate={taskList.isNeedImmediatelyUpdateTaskList}
            isSearchDelay={search.isWaiting}
            keyExtractor={({ id }) => String(id)}
            ListEmptyComponent={
              <TasksNotFound
                clearFiltersHandler={clearFilters}
                isAnyTaskFiltersApplied={isFiltered}
                unsuccessfulSearchType={unsuccessfulSearchTypeOf(isSearch, isFiltered, hasTools)}
              />
            }
            loaderContainerStyle={styles.loader}
            onRefreshAction={() => dispatch(updateDealerCountersActions())}
            onScroll={bar.onScroll}
            renderItem={(task, _index, isLast) => (
              <TaskItem isLastElement={isLast} onOpen={openTask} task={task} />
            )}
            setNeedImmediatelyUpdate={taskList.setNeedImmediatelyUpdateTaskList}
            testID={testId(SCREEN, 'List')}
          />
        </KeptAnswers>
      </SlidingSearchBar>
    </ScreenWrapper>
  );
}

/**
 * Rows and loader both leave the height of the search bar free at the bottom.
 */
const styles = StyleSheet.create({
  rows: { paddingBottom: SEARCH_BAR_HEIGHT },
  loader: { flex: 1, paddingBottom: SEARCH_BAR_HEIGHT },
});
