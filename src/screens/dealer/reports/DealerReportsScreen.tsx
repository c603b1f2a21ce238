/*
 * Lists the reports of the gateway and opens the popup that forms the chosen one. The list and the
 * dealer's roles load independently, and the loader waits for the list alone. A press on a row
 * stores the report here and asks the store for the popup, which needs both to appear. The bar
 * with the reports in progress stands beside the list and shows itself when there are some.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { getDealerRolesCodes } from '@/api/dealerSession';
import { useLoaded } from '@/api/useLoaded';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showErrorMessageAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { style } from '@/components/theme/style';
import { REPORTS_DEALER } from '../model/analyticsLevels';
import type { DealerReportDescriptor } from '../model/dealerReports';
import { DealerDownloadReportPopup } from './DealerDownloadReportPopup';
import { DealerReportRows } from './DealerReportRows';
import { FormingReportPopup } from './FormingReportPopup';
import { listedReports } from './reportRules';

const FAILED = 'Произошла ошибка при получении списка отчетов';

/** The reports that the gateway offers; after a failure they are asked for with the connection's return. */
function useReports() {
  const dispatch = useAppDispatch();
  // The loader of the data comes second and the handler of its failure third, so a thrown error
  // ends in the banner.
  return useLoaded(
    'reports',
    async () => {
      // A single request with a size of 100; no further page is asked for.
      const { content } = await apiCatalogue.dealerReportApi.fetchReportsList({ size: 100 });
      // Turns an answer without a list into a failure, so it is treated like a refused request. An
      // empty list is truthy and passes as a valid answer.
      if (!content) throw new Error('The answer holds no list of reports');
      return listedReports(content);
    },
    () => dispatch(showErrorMessageAction(FAILED)),
  );
}

/** The list of reports, from which each can be formed. */
export function DealerReportsScreenContainer() {
  const dispatch = useAppDispatch();
  const reports = useReports();
  // Undefined until the first press, which is why the forming popup is not mounted before. It is
  // not cleared when the popup closes; the next press replaces it.
  const [selectedCreateReport, setSelectedCreateReport] = useState<DealerReportDescriptor>();
  // Until the roles have come, and if they are missing, the popup gets an empty list and judges
  // the choice of macro-region by that.
  const dealerRolesCodes = useLoaded('roles', getDealerRolesCodes).value ?? [];

  const handlePressDownloadButton = (report: DealerReportDescriptor) => {
    trackEvent(REPORTS_DEALER, 'report_forming_icon_tap', report.name);
    // The report is set along with the request for the popup, so the popup opens with the report
    // just pressed and not the one before.
    setSelectedCreateReport(report);
    dispatch(showPopupAction({ name: POPUP_NAMES.DEALER_FORMING_REPORT_POPUP }));
  };

  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="Отчеты"
      isShowRightButton={false}
      testID="DealerReportsScreen"
    >
      {reports.isLoading ? (
        <Loader containerStyle={style.container} showLoader />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          <DealerReportRows
            data={reports.value ?? []}
            handlePressDownloadButton={handlePressDownloadButton}
          />
        </ScrollView>
      )}
      <DealerDownloadReportPopup />
      {selectedCreateReport && (
        <FormingReportPopup
          dealerRolesCodes={dealerRolesCodes}
          selectedReport={selectedCreateReport}
        />
      )}
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 24 } });
