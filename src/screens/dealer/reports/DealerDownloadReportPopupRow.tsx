/*
 * Draws one report of the list of those being formed: its title, its period if there is one, a
 * place for its state and a button that deletes it. The state is read from the flags of the report
 * that the parent passes in, and the row keeps none itself. Downloading and deleting are handed to
 * the neighbouring modules, by the whole report and by its task id respectively.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import type { FormingReport } from '../model/dealerReports';
import { downloadReport, trackInProgress } from './downloadReport';
import { deleteReport } from './formingReports';
import { periodOfRow } from './reportRules';

/** What the report is at: on its way, failed, or ready to be downloaded. */
function ReportState({ item }: { item: FormingReport }) {
  // Comes first, so a failed report shows the error even if another flag is still set, and offers
  // no download.
  if (item.isError) {
    return (
      <View accessibilityLabel={`Ошибка: ${item.title}`} accessible role="img" style={styles.place}>
        <Image source={icons.ExclamationIcon} />
      </View>
    );
  }
  if (item.isForming || item.isDownloading) {
    // Forming wins if both flags are set, as there is nothing to download before it ends.
    const doing = item.isForming ? 'Формируется' : 'Скачивается';
    return (
      <ActivityIndicator
        accessibilityLabel={`${doing}: ${item.title}`}
        color={colors.blue}
        style={styles.place}
      />
    );
  }
  // Reached with none of the three flags set. While a download runs the spinner takes the place of
  // this button, so it cannot be started twice from here.
  return (
    <ButtonOneTap
      accessibilityLabel={`Скачать: ${item.title}`}
      buttonStyle={styles.place}
      onPress={() => downloadReport(item)}
    >
      <Image source={icons.DownloadIcon} />
    </ButtonOneTap>
  );
}

export function DealerDownloadReportPopupRow({ item }: { item: FormingReport }) {
  // An empty period leaves out its line altogether.
  const period = periodOfRow(item);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <TextStyled style={item.isError && styles.failed}>{item.title}</TextStyled>
        {period ? <TextStyled style={styles.period}>{period}</TextStyled> : null}
      </View>
      <ReportState item={item} />
      <ButtonOneTap
        accessibilityLabel={`Удалить: ${item.title}`}
        buttonStyle={styles.place}
        onPress={() => {
          trackInProgress('delete_report_tap', item.title);
          deleteReport(item.reportTaskId);
        }}
      >
        <Image source={icons.CloseBlackIcon} />
      </ButtonOneTap>
    </View>
  );
}

/**
 * The three states and the delete button share the 48 by 48 place, so a change of state does not
 * shift the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingLeft: 16,
    paddingRight: 4,
  },
  texts: { flex: 1, gap: 2 },
  failed: { color: colors.red },
  period: { fontSize: 13, color: colors.darkGray },
  place: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
