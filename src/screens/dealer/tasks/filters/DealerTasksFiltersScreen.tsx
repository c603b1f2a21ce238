/*
 * Lets the user choose filters for the task list and hands them over together. The choices
 * confirmed in popups live in the store under the "tasks" panel, while the switch for one's own
 * tasks is local to this screen; apply joins the two and passes them to the list's context. The
 * rows come from the loaded list of available filters, the popups from TASK_FILTERS, and a press
 * on a row opens its popup by name through the store.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { getDealerTokenPayload } from '@/api/dealerSession';
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { useLoaded } from '@/api/useLoaded';
import { trackEvent } from '@/app/analytics/analytics';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { StyledSwitch } from '@/components/controls/StyledSwitch';
import { Select } from '@/components/fields/Select';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { SelectWithSearchPopup } from '../../choices/SelectWithSearchPopup';
import { showListPopupAction } from '../../choices/SheetList';
import { namesOf } from '../../choices/valueChoice';
import { FILTER, TASKS_DEALER } from '../../model/analyticsLevels';
import type { DealerFilterValue } from '../../model/dealerFilters';
import {
  resetPanelFiltersByPanelKeyAction,
  updateFiltersValuesAction,
} from '../../model/dealerFiltersSlice';
import type { DealerTasksRoutes } from '../routes';
import { useTaskListContext } from '../taskListContext';
import { filterTaskAccess } from './taskAccess';
import { buildFiltersUrl, TASK_FILTERS, taskFilterEntries } from './taskFilters';

const SCREEN = 'DealerTasksFiltersScreen';

const report = (event: string) => trackEvent(TASKS_DEALER, FILTER, event);

/**
 * Given only to the popup for kinds of tasks. The claims are read anew on each call, and when they
 * are empty no kind passes, so the popup has nothing to offer.
 */
async function kindsOfferedToUser(kinds: DealerFilterValue[]) {
  const claims = await getDealerTokenPayload();
  return kinds.filter(({ value }) => filterTaskAccess(String(value), claims));
}

/** Narrows the list of tasks, which learns of it only by "Применить". */
export function DealerTasksFiltersScreen({
  navigation,
}: NativeStackScreenProps<DealerTasksRoutes, typeof SCREEN>) {
  const dispatch = useAppDispatch();
  const taskList = useTaskListContext();
  // A confirmed popup changes this at once, before anything is applied, so the rows can show a
  // choice that the list of tasks does not follow yet.
  const panel = useAppSelector(({ dealerFilter }) => dealerFilter.filtersPanels.tasks);
  // Starts from what the list uses now. Later changes stay here, so leaving without applying drops
  // them.
  const [isShowOnlyMyTasks, setShowOnlyMyTasks] = useState(taskList.isShowOnlyMyTasks);
  /** Each reset gives new popups, without the ticks that were never confirmed. */
  const [resets, setResets] = useState(0);
  // The page waits only while this is loading. If no value comes, the rows are missing but the
  // switch and both buttons still work.
  const offered = useLoaded(
    'task filters',
    dealerTasksApi.fetchAvailableTaskFiltersTypes,
    'Error while fetching available task filters types',
  );

  const switchOnlyMine = () => {
    // The value is still the one before the flip, so true here means that the switch is being
    // turned off.
    report(isShowOnlyMyTasks ? 'my_tasks_disabled' : 'my_tasks_enabled');
    setShowOnlyMyTasks(!isShowOnlyMyTasks);
  };
  const apply = () => {
    // The panel is turned into entries at this moment, so the list gets the choices as they stood
    // at the last render.
    taskList.apply({ allSelectedFilters: taskFilterEntries(panel), isShowOnlyMyTasks });
    report('apply');
    // Goes back to the list that is already in the stack rather than opening a second one above
    // it.
    navigation.popTo('DealerTasksScreen');
  };
  // Clears the choices in the store and the switch, but does not touch the context: the list keeps
  // its former filter until the user applies the cleared one.
  const reset = () => {
    dispatch(resetPanelFiltersByPanelKeyAction('tasks'));
    report('reset_all');
    setShowOnlyMyTasks(false);
    // The number is part of each popup's key. After the first reset "taskKind 0" becomes "taskKind
    // 1", so React discards the old popup together with its inner state and mounts a new one.
    setResets(resets + 1);
  };

  // The popups stand outside the loading branch and the form, so they are mounted from the start
  // and do not depend on which rows are offered.
  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="Фильтр задач"
      isShowRightButton={false}
      testID={SCREEN}
    >
      {offered.isLoading ? (
        <Loader containerStyle={style.container} showLoader />
      ) : (
        <FormPage
          foot={
            <>
              <ButtonOneTap buttonStyle={styles.apply} onPress={apply} title="Применить" />
              <Button onPress={reset} title="Сбросить фильтр" type="secondary" />
            </>
          }
        >
          <Pressable
            accessibilityRole="switch"
            aria-checked={isShowOnlyMyTasks}
            onPress={switchOnlyMine}
            style={styles.onlyMine}
          >
            <TextStyled style={style.container}>
              Показать задачи, назначенные только на меня
            </TextStyled>
            <StyledSwitch value={isShowOnlyMyTasks} />
          </Pressable>
          {offered.value?.map(({ filterKey, title = '' }) => {
            // The available filters and the ones known here are matched by key. One without a
            // match still gets a row with its title, but has no chosen values to show.
            const filter = TASK_FILTERS.find(({ key }) => key === filterKey);
            return (
              <Select
                key={filterKey}
                onPress={() => {
                  // Without a matching filter there is no popup to open, so the press ends here
                  // and nothing is reported.
                  if (!filter) return;
                  report(`${filter.filterName}_open`);
                  // The popup is already mounted below; its name is what ties this action to it.
                  dispatch(showListPopupAction(filter.popupName));
                }}
                placeholder={title}
                testID={testId(SCREEN, filterKey)}
                value={namesOf(filter && panel?.[filter.key])}
              />
            );
          })}
        </FormPage>
      )}
      {TASK_FILTERS.map(({ key, ...popup }) => (
        <SelectWithSearchPopup
          key={`${key} ${resets}`}
          {...popup}
          confirmFilters={(values) =>
            dispatch(updateFiltersValuesAction({ panelKey: 'tasks', filterKind: key, values }))
          }
          metricLevelName={TASKS_DEALER}
          narrow={key === 'taskKind' ? kindsOfferedToUser : undefined}
          savedFiltersValues={panel?.[key]}
          templateFilterUrl={buildFiltersUrl(key)}
          testID={testId(SCREEN, `${key}Popup`)}
          usePaginate={key === 'concernedUser'}
          useSingleChoice={key === 'concernedUser'}
        />
      ))}
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  onlyMine: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 8 },
  apply: { marginBottom: 4 },
});
