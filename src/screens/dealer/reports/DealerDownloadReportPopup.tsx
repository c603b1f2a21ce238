/*
 * Shows the progress of the reports being formed: a bar that opens a popup with a row for each
 * report. The reports come from the store, so the bar, its spinner and the rows follow them
 * without a fetch of their own. Pressing the bar records the event and asks the store for the
 * popup, which the element here then answers by its name. Once the last report is gone, both the
 * bar and the popup disappear.
 */
import { useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { TextStyled } from '@/components/text/TextStyled';
import { DealerDownloadReportPopupRow } from './DealerDownloadReportPopupRow';
import { trackInProgress } from './downloadReport';

const TITLE = 'Формирование отчетов';
/**
 * Used both for the request to the store and for the popup element below; the two have to agree,
 * or the popup would not open.
 */
const name = POPUP_NAMES.DEALER_DOWNLOAD_REPORT_POPUP;

/** Opens the list of the reports being formed; an empty one opens with its first entry. */
export const showFormingReports = () => showPopupAction({ name, closeBySwipeInHeader: true });

/** The bar at the foot of a screen with the list that it opens; nothing while no report forms. */
export function DealerDownloadReportPopup() {
  const dispatch = useAppDispatch();
  const reports = useAppSelector(({ dealerReport }) => dealerReport.formingReports);
  // Four fifths of the window: a height of 800 lets the list reach 640, and longer content
  // scrolls.
  const maxHeight = useWindowDimensions().height * 0.8;
  // Stays 0 until the scroll view has measured its content, so no separators are drawn before
  // that.
  const [contentHeight, setContentHeight] = useState(0);
  // May return early just because the hooks stand above it; they have to run in the same order on
  // each render, also with no reports.
  if (reports.length === 0) return null;

  // Drawn above and below the list once its content reaches the limit: with a limit of 640,
  // content of 640 gets the lines and content of 639 does not. Otherwise this is false, which
  // React draws as nothing.
  const edge = contentHeight >= maxHeight && <SeparatorLine />;
  return (
    <>
      <Pressable
        accessibilityLabel={TITLE}
        accessibilityRole="button"
        onPress={() => {
          trackInProgress('reports_in_progress_open');
          dispatch(showFormingReports());
        }}
        style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
      >
        <TextStyled style={styles.barTitle} title>
          {TITLE}
        </TextStyled>
        {reports.some(({ isForming }) => isForming) && <ActivityIndicator color={colors.blue} />}
        <Image source={icons.ChevronUpIcon} />
      </Pressable>
      <Popup accessibilityLabel={TITLE} name={name} testID="DealerDownloadReportPopup">
        {edge}
        <ScrollView
          alwaysBounceVertical={false}
          onContentSizeChange={(_, height) => setContentHeight(height)}
          style={{ maxHeight }}
        >
          <TextStyled accessibilityRole="header" style={styles.title} title>
            {TITLE}
          </TextStyled>
          {reports.map((item) => (
            <DealerDownloadReportPopupRow item={item} key={item.reportTaskId} />
          ))}
        </ScrollView>
        {edge}
        <ButtonOneTap
          onPress={() => {
            trackInProgress('close');
            dispatch(hidePopupAction());
          }}
          title="Закрыть"
          type="secondary"
        />
      </Popup>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: colors.white,
    boxShadow: '0 -6px 8px -4px rgba(31, 34, 41, 0.16)',
  },
  pressed: { backgroundColor: colors.lightGray3 },
  barTitle: { flex: 1, fontSize: 15 },
  title: { marginHorizontal: 16, marginBottom: 8, fontSize: 15, textAlign: 'center' },
});
