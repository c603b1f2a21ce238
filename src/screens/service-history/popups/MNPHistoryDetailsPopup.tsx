/*
 * Shows the details of one number's transfer in a popup. The entry travels through the store as
 * the payload of the action that opens the popup, and is read back from there. `fieldsOf` turns it
 * into labelled values, and `MNPHistoryField` draws each of them. Without an entry the popup has
 * neither title nor fields.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { Popup } from '@/components/popups/Popup';
import { SheetScrollView } from '@/components/popups/PopupScrolling';
import { useLastPayload } from '@/components/popups/useLastPayload';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { getMNPStatusColor, type HistoryEntry, momentText, phoneText } from '../historyEntries';

/**
 * Only makes the action, which the caller has to dispatch. In the payload `mnpDetails` is the
 * whole entry, while the entry's own field of that name is the text used as the popup's title.
 */
export const showTransferDetails = (entry: HistoryEntry) =>
  showPopupAction({ name: POPUP_NAMES.MNP_HISTORY_DETAILS, mnpDetails: entry });

/** How a number comes from another operator. */
export function MNPHistoryDetailsPopup({ testID }: { testID?: string }) {
  // It is opened by `showTransferDetails` alone.
  const entry = useLastPayload(POPUP_NAMES.MNP_HISTORY_DETAILS)?.mnpDetails as
    | HistoryEntry
    | undefined;

  return (
    <Popup
      accessibilityLabel="Перевод номера"
      name={POPUP_NAMES.MNP_HISTORY_DETAILS}
      testID={testID}
      title={entry?.mnpDetails}
    >
      <SheetScrollView alwaysBounceVertical={false} style={styles.page}>
        <View style={styles.fields}>
          {entry &&
            fieldsOf(entry).map((field) => (
              <MNPHistoryField {...field} key={field.label} testID={testId(testID, 'Field')} />
            ))}
        </View>
      </SheetScrollView>
    </Popup>
  );
}

/**
 * The status is left out when there is none, while the other fields stay and show a dash. Labels
 * must differ from each other, as they serve as React keys. `serviceDate` is already in the
 * phone's time and has no zone, so `momentText` keeps its hour.
 */
const fieldsOf = (entry: HistoryEntry): MNPHistoryFieldProps[] => [
  ...(entry.mnpStatus
    ? [{ label: 'Статус услуги', value: entry.mnpStatus, status: entry.mnpStatus }]
    : []),
  { label: 'Подробнее', value: entry.mnpDetails },
  { label: 'Дата обслуживания', value: momentText(entry.serviceDate) },
  { label: 'Тариф', value: entry.tariffName },
  { label: 'Переносимый номер', value: phoneText(entry.mnpMsisdn) },
  { label: 'Перевод запланирован', value: momentText(entry.mnpPortingDate) },
  { label: 'Временная SIM', value: phoneText(entry.msisdn) },
];

interface MNPHistoryFieldProps {
  label: string;
  /**
   * Undefined and the empty string are both drawn as "-".
   */
  value?: string;
  /** Gives the value its colour. */
  status?: string;
  testID?: string;
}

/**
 * `accessible` joins label and value into one element for a screen reader. Fields without a status
 * come out black, the colour `getMNPStatusColor` gives to whatever is neither "Выполнена" nor
 * "Отклонена".
 */
const MNPHistoryField = ({ label, value, status, testID }: MNPHistoryFieldProps) => (
  <View accessible testID={testID}>
    <TextStyled style={styles.label}>{label}</TextStyled>
    <TextStyled style={{ color: getMNPStatusColor(status) }}>{value || '-'}</TextStyled>
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 0 },
  fields: {
    gap: 12,
    paddingTop: 12,
    paddingBottom: 24,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  label: { fontSize: 13, color: colors.darkGray },
});
