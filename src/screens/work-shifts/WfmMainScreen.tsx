/*
 * Shows the seller's shifts out of the `wfm` slice of the store. `fetchWorkShifts` is called on
 * mount, by a pull and by the button of the empty page; the screen ignores what the call returns
 * and follows the store instead. Loading replaces the whole content, while refreshing only drives
 * the spinner of the pull and leaves the cards in place. The popups stand outside that choice and
 * so stay mounted during a load.
 */
import { useLayoutEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme';
import { Shifts } from './card/Shifts';
import { EmployeeInfoPopup, OfficeInfoPopup } from './popups/shiftPopups';
import { fetchWorkShifts } from './shiftSteps';

/**
 * Kept outside the component, so that the pull and the button of `NoShifts` share it.
 */
const refresh = () => {
  fetchWorkShifts({ isRefresh: true });
};

/** The seller's current and next shift. */
export function WfmMainScreen() {
  const workShifts = useAppSelector(({ wfm }) => wfm.workShifts);
  const isLoading = useAppSelector(({ wfm }) => wfm.isWorkShiftsLoading);
  const isRefreshing = useAppSelector(({ wfm }) => wfm.isWorkShiftsRefreshing);

  // Before the first frame, which would say that there are no shifts.
  useLayoutEffect(() => {
    fetchWorkShifts({ isRefresh: false });
  }, []);

  // One shift of the two is enough for the cards. The notice appears when both are missing or
  // nothing has been stored yet.
  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="Смены"
      hideButtons
      invertedColor={false}
      testID="WfmMainScreen"
    >
      {/* The cards go for the time of each load: built anew, they repeat the location check. */}
      {isLoading ? (
        <Loader containerStyle={styles.whole} showLoader />
      ) : (
        <ScrollView
          contentContainerStyle={styles.content}
          refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />}
          style={styles.whole}
        >
          {workShifts?.current || workShifts?.next ? (
            <Shifts workShifts={workShifts} />
          ) : (
            <NoShifts />
          )}
        </ScrollView>
      )}
      <EmployeeInfoPopup />
      <OfficeInfoPopup />
    </ScreenWrapper>
  );
}

/**
 * It is rendered inside the ScrollView, so an empty page can be pulled as well.
 */
const NoShifts = () => (
  <>
    <View style={styles.notice}>
      <Image source={icons.NotFoundIcon} style={styles.picture} />
      <TextStyled style={styles.whole}>
        Нет запланированных смен. Попробуй обновить страницу или обратись к администратору офиса
        продаж
      </TextStyled>
    </View>
    <Button onPress={refresh} title="Обновить" />
  </>
);

/**
 * `flexGrow` stretches short content over the page and still lets long content scroll. In the
 * notice, `whole` gives the text the width that the picture leaves, so it wraps.
 */
const styles = StyleSheet.create({
  whole: { flex: 1 },
  content: { flexGrow: 1 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginTop: 20,
    marginBottom: 30,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  picture: { width: 80, height: 80 },
});
