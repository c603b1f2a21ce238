/*
 * Shows the dealer's start page: a header with the profile button, an optional update notice, the
 * menu sections and the popup for logging out. useDealerStart supplies the name, photo, load state
 * and reload function, while the sections are computed by menuRows from the dealerApp part of the
 * store. A reload therefore reaches the list through the store and not through a return value. The
 * profile button and the popup are tied together by the popup name alone.
 */
import { Image, Pressable, ScrollView, StyleSheet } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { LoadFailure } from '@/components/page/LoadFailure';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { ProfilePicture } from '@/components/photo/ProfilePicture';
import { indexKey } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { SoftUpdate } from '@/screens/shared/SoftUpdate';
import { LogoutPopup } from '@/screens/sign-in/popups/LogoutPopup';
import { DealerMainScreenLoadingMenuComponent, DealerMainScreenMenuRow } from './MenuRows';
import { menuRows } from './menu';
import { useDealerStart } from './useDealerStart';

/**
 * Prefix for the test ids of the parts, and the test id of the whole screen.
 */
const ID = 'DealerMainScreen';
/**
 * Side of the avatar in layout units. Half of it, 12, is the corner radius that makes both the
 * photo and its substitute round.
 */
const AVATAR = 24;

/** The portal's first screen: the sections that the gateway allows, and the way out. */
export function DealerMainScreen() {
  const dispatch = useAppDispatch();
  // Until there is a photo, the header draws ProfilePicture from the name instead. A failed load
  // gets its own message only while there are no rows; with rows on screen they stay and nothing
  // is said.
  const { softUpdateAvailable, havePagesFailed, reloadPages, name, profilePhoto } =
    useDealerStart();
  // An empty item in this array stands for a section still loading and is drawn as a placeholder.
  // Such items have no title, so their key comes from their place, while real rows are keyed by
  // title, which must be unique.
  const rows = menuRows(useAppSelector(({ dealerApp }) => dealerApp));
  useNoPopupOnFocus();

  const handleProfileIconPress = () => {
    trackEvent('main_dealer', 'profile_tap');
    // Only opens the popup; logging out itself is left to LogoutPopup inside it. The name here
    // must match that of the Popup at the end of the screen, or the press would show nothing.
    dispatch(showPopupAction({ name: POPUP_NAMES.LOGOUT }));
  };

  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="Портал дилера"
      invertedColor={false}
      isShowRightButton={false}
      left={
        <Pressable
          accessibilityLabel="Профиль"
          accessibilityRole="button"
          onPress={handleProfileIconPress}
          style={styles.avatar}
          testID={testId(ID, 'Avatar')}
        >
          {profilePhoto ? (
            <Image source={{ uri: profilePhoto }} style={styles.photo} />
          ) : (
            <ProfilePicture borderRadius={AVATAR / 2} profile={{ firstName: name }} size={AVATAR} />
          )}
        </Pressable>
      }
      testID={ID}
    >
      <ScrollView
        contentContainerStyle={styles.page}
        // The placeholders stand for the reload.
        refreshControl={<PullToRefresh onRefresh={reloadPages} refreshing={false} />}
      >
        {softUpdateAvailable && <SoftUpdate testID={testId(ID, 'SoftUpdate')} />}
        <TextStyled accessibilityRole="header" style={styles.title}>
          Главное
        </TextStyled>
        {rows.map((item, place) =>
          item ? (
            <DealerMainScreenMenuRow item={item} key={item.title} />
          ) : (
            <DealerMainScreenLoadingMenuComponent key={indexKey(place)} />
          ),
        )}
        {havePagesFailed && rows.length === 0 && (
          <LoadFailure onRetry={reloadPages} text="Не удалось загрузить разделы" />
        )}
      </ScrollView>
      <Popup
        accessibilityLabel="Выход из учетной записи"
        name={POPUP_NAMES.LOGOUT}
        testID={testId(ID, 'Popup')}
      >
        <LogoutPopup testID={testId(ID, 'LogoutPopup')} />
      </Popup>
    </ScreenWrapper>
  );
}

/**
 * The avatar's padding of 12 widens the touch area from 24 to 48 on each side, and the negative
 * margin takes the same 12 back so that the header doesn't grow. On the left just 8 is taken back,
 * which leaves the picture 4 further in.
 */
const styles = StyleSheet.create({
  avatar: { padding: 12, margin: -12, marginLeft: -8 },
  photo: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  page: { flexGrow: 1, gap: 16, padding: HORIZONTAL_PAGE_PADDING },
  title: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 24 },
});
