/*
 * Draws one row of the history: picture, tariff, time, kind of operation, subscriber and, where
 * there is one, the transfer's status. Whether the entry has an mnpMsisdn decides between a plain
 * row and a button that opens the transfer's details through the store. Both wrap the same Entry,
 * so they differ in behaviour and not in content.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import {
  getMNPStatusColor,
  type HistoryEntry,
  OperationTypes,
  subscriberOf,
} from './historyEntries';
import { showTransferDetails } from './popups/MNPHistoryDetailsPopup';

/**
 * The transfer's picture is also the fallback, for an unknown operation and for none at all. The
 * list sorts its reusable rows by saleTypeName and mnpStatus, the two values that choose pictures
 * in this row; if another field comes to choose one, pictureOf in the list has to include it.
 */
const iconOf = (operation?: string) => {
  if (operation === OperationTypes.Sale) return icons.SimHistoryIcon;
  return operation === OperationTypes.VSM ? icons.InternetGrayIcon : icons.MnpHistoryIcon;
};

interface SalesHistoryItemProps {
  simItem: HistoryEntry;
  /**
   * Names the whole row, and Entry derives the id of the status from it.
   */
  testID?: string;
}

/** One entry of the history. A number that comes from another operator has more to tell. */
export function SalesHistoryItem({ simItem, testID }: SalesHistoryItemProps) {
  const dispatch = useAppDispatch();
  if (!simItem.mnpMsisdn) {
    // Being accessible makes the row one element for a screen reader, as a Pressable is by
    // default, instead of a string of separate texts.
    return (
      <View accessible style={styles.row} testID={testID}>
        <Entry simItem={simItem} testID={testID} />
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => dispatch(showTransferDetails(simItem))}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={testID}
    >
      <Entry simItem={simItem} testID={testID} />
    </Pressable>
  );
}

function Entry({ simItem, testID }: SalesHistoryItemProps) {
  // The time is cut out of the text as it stands, with no shift of zone: "2026-05-12T10:00:00"
  // gives "10:00". A text too short for a time gives an empty string, so the row still renders.
  const { saleTypeName, tariffName, serviceDate, mnpStatus } = simItem;
  return (
    <>
      <Image source={iconOf(saleTypeName)} />
      <View style={styles.texts}>
        <View style={styles.service}>
          <TextStyled style={styles.tariff}>{tariffName}</TextStyled>
          <TextStyled style={styles.detail}>{serviceDate.slice(11, 16)}</TextStyled>
        </View>
        <View style={styles.details}>
          <TextStyled style={styles.detail}>{saleTypeName}</TextStyled>
          <TextStyled style={styles.detail}>{subscriberOf(simItem)}</TextStyled>
          {mnpStatus ? (
            <View style={styles.status}>
              <TextStyled
                style={[styles.detail, styles.statusText, { color: getMNPStatusColor(mnpStatus) }]}
                testID={testId(testID, 'Status')}
              >
                {mnpStatus}
              </TextStyled>
              {mnpStatus === 'Отклонена' && <Image source={icons.ErrorStatusIcon} />}
            </View>
          ) : null}
        </View>
      </View>
    </>
  );
}

/**
 * The automatic left margin pushes the status to the right edge, even on a line of its own. A long
 * status shrinks and wraps beside its icon.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  pressed: { opacity: 0.4 },
  texts: { flex: 1, gap: 2 },
  service: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  tariff: { flexShrink: 1, fontFamily: fonts.KumraTextSansWebSHORTbold },
  // What finds no room beside the rest takes a line of its own, so that a phone number stays whole.
  details: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  detail: { fontSize: 13, color: colors.darkGray },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    flexShrink: 1,
    marginLeft: 'auto',
    paddingLeft: 8,
  },
  statusText: { flexShrink: 1, textAlign: 'right' },
});
