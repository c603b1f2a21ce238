import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SimStatusIcon } from '@/components/pictures/SimStatusIcon';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber } from '@/components/text/textFormatters';
import { getSimStatusIconColor } from '../model/simStatusLook';
import type { SimStatusRow } from '../model/simStatusRows';

interface SimStatusCardProps {
  row: SimStatusRow;
  statusText: string;
  /** At the right end. */
  sign?: ReactNode;
  /** Under all the rest. */
  children?: ReactNode;
  testID?: string;
}

/** One card of a sale that is being registered. */
export function SimStatusCard({ row, statusText, sign, children, testID }: SimStatusCardProps) {
  return (
    <View role="listitem" style={styles.card} testID={testID}>
      <View style={styles.row}>
        <SimStatusIcon
          color={getSimStatusIconColor(row)}
          testID={testId(testID, 'SimStatusIcon')}
        />
        <View style={styles.texts}>
          {row.tariff ? <TextStyled style={styles.tariff}>{row.tariff}</TextStyled> : null}
          <TextStyled title>{shownNumber(row.msisdn)}</TextStyled>
          <TextStyled aria-live="polite" style={styles.status} testID={testId(testID, 'Status')}>
            {statusText}
          </TextStyled>
        </View>
        {sign}
      </View>
      {row.rejectionReason ? <ErrorBox text={row.rejectionReason} /> : null}
      {children}
    </View>
  );
}

/** An item of a web-shop order that has no number goes by its name. */
export const shownNumber = (msisdn: string) =>
  /^7\d{10}$/.test(msisdn) ? formatToPhoneNumber(msisdn) : msisdn;

export const ErrorBox = ({ text }: { text: string }) => (
  <View style={styles.error}>
    <TextStyled style={styles.errorText}>{text}</TextStyled>
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.verySlightBlue,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flex: 1, gap: 3 },
  tariff: { fontSize: 13, color: colors.lightGray },
  status: { fontSize: 14, color: colors.darkGray },
  error: { alignSelf: 'stretch', padding: 12, borderRadius: 8, backgroundColor: colors.lightRed },
  errorText: { fontSize: 14 },
});
