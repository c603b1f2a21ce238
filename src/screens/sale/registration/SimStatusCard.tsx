/*
 * Lays out a card of a sale: an icon, the tariff, the number and the status in one row, then the
 * reason of a rejection and whatever the caller adds. `SimStatusCard` takes these facts from a row
 * and hands them to `CardFacts`, which knows nothing of rows and can be used without one. Nothing
 * here keeps state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SimStatusIcon } from '@/components/pictures/SimStatusIcon';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { brokenAtBlanks, shownNumber } from '@/components/text/textFormatters';
import { getSimStatusIconColor } from '../model/simStatusLook';
import type { SimStatusRow } from '../model/simStatusRows';

interface SimStatusCardProps {
  row: SimStatusRow;
  /**
   * Made by the caller, while the icon's colour is worked out here from `row`, so both have to
   * describe the same card.
   */
  statusText: string;
  /** At the right end. */
  sign?: ReactNode;
  /** Under all the rest. */
  children?: ReactNode;
  /**
   * The icon and the status text get ids derived from this one.
   */
  testID?: string;
}

/** One card of a sale that is being registered. */
export function SimStatusCard({ row, statusText, sign, children, testID }: SimStatusCardProps) {
  // The choice ends in `null` because an empty reason must not reach the view as a bare string,
  // which React Native does not allow outside a text.
  return (
    <View role="listitem" style={styles.card} testID={testID}>
      <CardFacts
        color={getSimStatusIconColor(row)}
        msisdn={row.msisdn}
        sign={sign}
        statusText={statusText}
        tariff={row.tariff}
        testID={testID}
      />
      {row.rejectionReason ? <ErrorBox text={row.rejectionReason} /> : null}
      {children}
    </View>
  );
}

interface CardFactsProps {
  color: string;
  tariff?: string;
  msisdn: string;
  /**
   * Without it no line is drawn, and so nothing is announced to a screen reader.
   */
  statusText?: string;
  sign?: ReactNode;
  testID?: string;
}

/** By what a signed card is known, and how it stands. */
export const CardFacts = ({ color, tariff, msisdn, statusText, sign, testID }: CardFactsProps) => (
  <View style={styles.row}>
    <SimStatusIcon color={color} testID={testId(testID, 'SimStatusIcon')} />
    <View style={styles.texts}>
      {/* An order's item without a number is named by its tariff already. */}
      {tariff && tariff !== msisdn ? <TextStyled style={styles.tariff}>{tariff}</TextStyled> : null}
      <TextStyled title>{brokenAtBlanks(shownNumber(msisdn))}</TextStyled>
      {statusText ? (
        <TextStyled aria-live="polite" style={styles.status} testID={testId(testID, 'Status')}>
          {statusText}
        </TextStyled>
      ) : null}
    </View>
    {sign}
  </View>
);

/**
 * Stretches over the full width even where the parent centres its children; the result of a sale
 * uses it for each of its errors.
 */
export const ErrorBox = ({ text }: { text: string }) => (
  <View style={styles.error}>
    <TextStyled style={styles.errorText}>{text}</TextStyled>
  </View>
);

/**
 * `texts` takes the width that the icon and the sign leave, so a long tariff wraps and the sign
 * stays at the right end.
 */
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
