/*
 * Shows the portal's web pages in the app, once the cookies for them are set. QivMainScreen ties
 * screen rotation and the back key to focus and mounts Portal only while there is a connection.
 * Portal runs the session set-up and then either renders SessionPage or returns to QivStart. The
 * ref created by the screen passes through Portal to SessionPage, so the header button and the
 * back key move through the same page.
 */
import { useIsFocused } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLatestOnly } from '@/api/latestOnly';
import { emptyPortalAccount } from '@/api/portalAccount';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { appLifecycle } from '@/platform/appLifecycle';
import { log } from '@/platform/log';
import { letScreenTurn } from '@/platform/orientation';
import { SessionPage, type SessionPageHandle } from '@/platform/sessionPage';
import { NoConnection, NoConnectionPicture, useConnection } from '@/screens/shared/NoConnection';
import { usePortalNavigation, usePortalParams } from '../routes';
import { LOGIN_PAGE_MARK, portalHomeAddress, setUpPortalSession } from './portalSession';

const SCREEN = 'QivMainScreen';
const TITLE = 'Портал обучения';

/**
 * The rejection is caught here because callers do not await the result; a failed turn costs a log
 * line and nothing else.
 */
const turn = (mayTurn: boolean) =>
  letScreenTurn(mayTurn).catch((error) => log.warn('The screen keeps its orientation', error));

/** The portal's own pages. Going back moves inside them; the tab bar is the way out. */
export function QivMainScreen() {
  const page = useRef<SessionPageHandle>(null);
  const isFocused = useIsFocused();
  const { isConnected, askAgain } = useConnection();
  // Turned on its side, a phone has its notch or its keys beside the page.
  const { left, right } = useSafeAreaInsets();

  useEffect(() => {
    // A screen covered by another one can stay mounted, so focus and not mounting decides who owns
    // the back key and the rotation.
    if (!isFocused) return;
    turn(true);
    const stopListening = appLifecycle.onBackKey(() => {
      // An open popup is closed first.
      if (store.getState().app.popup) return false;
      // Until SessionPage is mounted the ref is null and nothing moves, yet true is returned all
      // the same.
      page.current?.goBack();
      return true;
    });
    // Runs on loss of focus as well as on unmount, so other screens get neither this key handler
    // nor the permission to turn.
    return () => {
      stopListening();
      turn(false);
    };
  }, [isFocused]);

  // Only a plain false brings up the offline page. Any other falsy value keeps the frame below,
  // but without Portal in it.
  if (isConnected === false) {
    return <NoConnection hideButtons onRefresh={askAgain} testID={testId(SCREEN, 'Offline')} />;
  }
  return (
    <ScreenWrapper
      backButton
      backButtonAction={() => page.current?.goBack()}
      containerStyle={{ paddingLeft: left, paddingRight: right }}
      disableTouchable
      headerTitle={TITLE}
      isShowRightButton={false}
      testID={SCREEN}
    >
      <View style={styles.place}>{isConnected && <Portal ref={page} />}</View>
      <NoConnectionPicture />
    </ScreenWrapper>
  );
}

/** Lives as long as one connection does, and asks for no page before its cookies are set. */
function Portal({ ref }: { ref: Ref<SessionPageHandle> }) {
  const dispatch = useAppDispatch();
  const navigation = usePortalNavigation();
  // A missing parameter counts as not fresh, which makes the set-up renew the tokens first.
  const isFresh = usePortalParams<'QivMain'>().fromStartPage === true;
  const setUps = useLatestOnly();
  const [isReady, setReady] = useState(false);

  const setUp = useEffectEvent(async () => {
    const isWanted = setUps.begin();
    const outcome = await setUpPortalSession(isFresh, isWanted);
    // A set-up that has been overtaken must neither show the page nor navigate, whatever its
    // outcome was.
    if (!isWanted()) return;
    if (outcome === 'ready') return setReady(true);
    if (outcome === 'refused') {
      dispatch(
        showErrorMessageAction('Произошла ошибка авторизации, войди на портал QIV повторно'),
      );
    } else trackEvent('qiv', 'qiv_auth_error');
    // After 'no cookies' the stored credentials can still be complete. Without staysOnForm
    // QivStart would forward straight back here, and the two screens could replace each other
    // endlessly.
    navigation.replaceSelf('QivStart', { staysOnForm: true });
  });
  useEffect(() => {
    setUp();
  }, []);

  const loader = <Loader containerStyle={StyleSheet.absoluteFill} showLoader />;
  if (!isReady) return loader;
  return (
    <SessionPage
      address={portalHomeAddress()}
      loader={loader}
      onMarkup={(markup) => {
        // The sign-in form in the markup means that the portal did not accept the session. The
        // account is emptied before the move, so QivStart finds incomplete credentials and shows
        // its form without needing staysOnForm.
        if (!markup.includes(LOGIN_PAGE_MARK)) return;
        emptyPortalAccount();
        navigation.replaceSelf('QivStart');
      }}
      ref={ref}
      substitute={(retry) => (
        <View style={styles.failure}>
          <TextStyled>Страница не открылась.</TextStyled>
          <ButtonOneTap onPress={retry} title="Обновить" />
        </View>
      )}
      title={TITLE}
    />
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  failure: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: colors.white,
  },
});
