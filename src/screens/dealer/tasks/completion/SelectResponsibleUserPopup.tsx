/*
 * Lets the user search for and pick the person, or where allowed the group, to whom a task goes
 * on. Users arrive in pages through `usePagedUsers`, while groups are loaded as one list and
 * filtered here; both are joined into one list, groups first. Headings and dividers are worked out
 * from the number of groups, so they depend on that order. A press passes the whole record to the
 * parent, which keeps the choice.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { storedDealerUserInfo } from '@/api/dealerSession';
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { KeptAnswers, useLoaded } from '@/api/useLoaded';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { NothingFound, SheetList } from '../../choices/SheetList';
import { type AskForUsers, isWorthSearching, usePagedUsers } from '../../choices/usePagedUsers';
import {
  contains,
  fullNameOf,
  getFullNameUserOrGroup,
  keyOfResponsible,
} from '../../look-ups/people';
import { dealerUserData, type Responsible } from '../../model/tasks';
import { getProcessTitle, PROCESS_RESPONSIBLE } from '../titles';
import { ChoiceRow, ResponsibleAvatar } from './SheetRow';

const PAGE_SIZE = 20;
const SEARCH_PAUSE = 500;

const askForAll: AskForUsers = (page, text) =>
  dealerTasksApi.fetchUserListTask(PAGE_SIZE, page, text);

/** The empty record that a sign-out leaves is nobody. */
const askForOneself: AskForUsers = async (_page, text) => {
  // At most one record can come of this, so the page number plays no part. The search text is
  // still applied, and one's own name disappears from the list when it does not match.
  const user = dealerUserData(await storedDealerUserInfo());
  return { content: user?.userId && contains(fullNameOf(user), text) ? [user] : [] };
};

interface PickerProps {
  /**
   * Swaps the source of users for the signed-in user's own record; it has no effect on groups,
   * which depend on `hasGroups`.
   */
  isOnlyOneself: boolean;
  hasGroups: boolean;
  selected?: Responsible;
  onSelect: (responsible: Responsible) => void;
}

/** Picks the user or the group to whom a task goes on. Each opening begins anew. */
export const SelectResponsibleUserPopup = ({
  testID,
  ...picker
}: PickerProps & { testID?: string }) => (
  <Popup
    name={POPUP_NAMES.DEALER_TASK_CHOOSE_RESPONSIBLE_USER}
    testID={testID}
    title={getProcessTitle(PROCESS_RESPONSIBLE)}
  >
    <Picker {...picker} />
  </Popup>
);

function Picker({ isOnlyOneself, hasGroups, selected, onSelect }: PickerProps) {
  const { height } = useWindowDimensions();
  const [typed, setTyped] = useState('');
  // Created in the initialiser so that the same Map survives every redraw. It is provided around
  // the list only, yet held here, so it outlasts the list's removal during a search.
  const [lookUps] = useState(() => new Map());
  const found = usePagedUsers(isOnlyOneself ? askForOneself : askForAll, SEARCH_PAUSE);
  const allGroups = useLoaded(hasGroups ? 'groups' : undefined, dealerTasksApi.fetchGroupList).value
    ?.groups;
  // Filtered by the text of the user search and not by `typed`, so that both halves of the list
  // answer the same query. A group without a name counts as having an empty one.
  const groups = allGroups?.filter(({ name = '' }) => contains(name, found.searchString)) ?? [];
  const rows: Responsible[] = [...groups, ...(found.users ?? [])];

  const search = (text: string) => {
    // A change event that repeats the same text starts no new search. The field itself is updated
    // in any case, even when the text is not worth searching for.
    if (text !== typed && isWorthSearching(text)) found.search(text);
    setTyped(text);
  };
  // With 2 groups and 3 users, index 0 gets the heading of the groups and index 2 that of the
  // users. Without groups both conditions meet at index 0, and the order of the checks gives it to
  // the users. If no user was found, no row has the index of the second heading, so it is left
  // out.
  const headingAt = (index: number) => {
    if (index === groups.length) return 'Пользователи';
    return index === 0 ? 'Группы пользователей' : undefined;
  };

  // The loader and the list share this height, so the sheet keeps its size when one replaces the
  // other. A window of 800 gives 680 - 44 = 636.
  const whole = [styles.whole, { height: height * 0.85 - SHEET_TOP }];
  // Must stay below the hooks, which have to run in the same order on each redraw.
  if (found.loading === 'opening') return <Loader containerStyle={whole} showLoader />;
  return (
    <View style={whole}>
      <View style={styles.search}>
        <TextInputWithIcon
          autoCorrect={false}
          fieldTitle="Поиск"
          icon={typed ? icons.CloseBlackIcon : icons.SearchIcon}
          iconLabel="Очистить"
          onChangeText={search}
          onPressIcon={() => search('')}
          returnKeyType="search"
          value={typed}
        />
      </View>
      {found.loading === 'search' ? (
        <Loader containerStyle={styles.searching} showLoader />
      ) : (
        <KeptAnswers value={lookUps}>
          <SheetList
            data={rows}
            isLoadingMore={found.loading === 'more'}
            keyExtractor={keyOfResponsible}
            ListEmptyComponent={found.users ? <NothingFound /> : null}
            onEndReached={found.loadMore}
            renderItem={({ item, index }) => (
              <>
                {headingAt(index) && (
                  <TextStyled accessibilityRole="header" style={[style.content, styles.heading]}>
                    {headingAt(index)}
                  </TextStyled>
                )}
                <ChoiceRow
                  avatar={<ResponsibleAvatar one={item} />}
                  isChosen={keyOfResponsible(item) === (selected && keyOfResponsible(selected))}
                  isLast={index === groups.length - 1 || index === rows.length - 1}
                  onPress={() => onSelect(item)}
                  value={getFullNameUserOrGroup(item)}
                />
              </>
            )}
          />
        </KeptAnswers>
      )}
    </View>
  );
}

/** The handle and the title. */
const SHEET_TOP = 44;

const styles = StyleSheet.create({
  whole: { flexShrink: 1 },
  search: { marginTop: 12, marginBottom: 4, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  searching: { paddingVertical: 16 },
  heading: { marginTop: 12, fontSize: 12, color: colors.gray },
});
