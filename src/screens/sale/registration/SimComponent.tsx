/*
 * Draws one card of a sale in registration, with a sign for waiting or failure and up to two
 * buttons that lead to QR codes. It keeps no state: the row decides what is offered, and the
 * parent gets the presses. A button is left out when its code does not apply to the card, and
 * disabled while the code cannot be shown yet.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { getSimStatusText } from '../model/simStatusLook';
import type { SimStatusRow } from '../model/simStatusRows';
import {
  ErrorSimStatuses,
  ESimActiveStatuses,
  NotReadySimStatuses,
  SimSellStatus,
  SimType,
} from '../model/simVocabulary';
import { SimStatusCard } from './SimStatusCard';

interface SimComponentProps {
  row: SimStatusRow;
  isPaymentAllowed: boolean;
  onPaymentPress: () => void;
  onESimPress: () => void;
  testID?: string;
}

/** A card of a sale with its status, and the QR codes that it has for the client. */
export function SimComponent({
  row,
  isPaymentAllowed,
  onPaymentPress,
  onESimPress,
  testID,
}: SimComponentProps) {
  const { status } = row;
  // With `needPayment` set but no `paymentQr` yet, the button is there and disabled; it goes away
  // at `PaymentSuccess`.
  const offersPayment =
    isPaymentAllowed && row.needPayment && status !== SimSellStatus.PaymentSuccess;
  // Rests on the type alone, so an eSIM has its button from the start, though a press needs both
  // the code and an active status.
  const offersESim = row.type === SimType.ESim;

  // The row of buttons is left out when it would be empty, as an empty view would still add the
  // card's gap.
  return (
    <SimStatusCard
      row={row}
      sign={<LoaderIcon status={status} />}
      statusText={getSimStatusText(status, row.eSimInstalled)}
      testID={testID}
    >
      {(offersPayment || offersESim) && (
        <View style={styles.buttons}>
          {offersPayment && (
            <ButtonOneTap
              buttonStyle={styles.button}
              disabled={!row.paymentQr}
              onPress={onPaymentPress}
              testID={testId(testID, 'PaymentButton')}
              title="Пополнить"
              type="secondary"
            />
          )}
          {offersESim && (
            <ButtonOneTap
              buttonStyle={styles.button}
              disabled={!row.eSimQr || !ESimActiveStatuses.includes(status)}
              onPress={onESimPress}
              testID={testId(testID, 'ESimButton')}
              title="Получить eSIM"
              type="secondary"
            />
          )}
        </View>
      )}
    </SimStatusCard>
  );
}

/** Keeps its room when it shows nothing, so that the texts beside it stay where they are. */
const LoaderIcon = ({ status }: { status: SimSellStatus }) => (
  <View style={styles.sign}>
    {NotReadySimStatuses.includes(status) && <ActivityIndicator color={colors.blue} size={24} />}
    {ErrorSimStatuses.includes(status) && (
      <Image source={icons.ExclamationIcon} style={styles.sign} />
    )}
  </View>
);

/**
 * The sign has the size of the spinner, so a change of status moves nothing.
 */
const styles = StyleSheet.create({
  sign: { width: 24, height: 24 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, marginBottom: 0, paddingHorizontal: 8, backgroundColor: colors.lightGray3 },
});
