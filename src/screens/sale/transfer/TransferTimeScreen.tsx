/*
 * Asks the back end for the earliest slot for the recorded porting number and puts it into the
 * sale's record, from which the shown date is read. The local earliestDate is what opens the
 * calendar and lets the seller go on, while hasFailed says that the last try brought no date. The
 * first request starts on mounting; a failed one is repeated when the connection returns or the
 * button is pressed. An answer overtaken by a newer request changes nothing.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { useLatestOnly } from '@/api/latestOnly';
import { colors } from '@/app/config/colors';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';
import { dayInWords, portingDateOf, timeOf } from './portingTime';
import { trackTime } from './trackTime';
import { useMnpInfo } from './useMnpInfo';

const ID = 'TransferTimeScreen';

/**
 * A rejected request and a slot that is no time both come out as undefined, so askForEarliest has
 * one kind of failure to handle and needs no catch. On a phone in Moscow "2027-03-05T10:00:00"
 * becomes "2027-03-05T10:00:00.000Z".
 */
const earliestSlotOf = (portingNumber: string) =>
  apiCatalogue.simcard.getEarliestMnpTimeslot(portingNumber).then(
    ({ resultBody }) => portingDateOf(resultBody?.earliestTimeSlot ?? ''),
    () => undefined,
  );

/** Proposes the earliest time for the transfer, which the calendar can change. */
export function TransferTimeScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const { goOn } = useSaleStep('time');
  const { portingNumber = '', portingDate, addMnpInfo } = useMnpInfo();
  const requests = useLatestOnly();
  const [earliestDate, setEarliestDate] = useState<string>();
  const [hasFailed, setFailed] = useState(false);

  const askForEarliest = async () => {
    const isLatest = requests.begin();
    // What was said of the last try must not stand over the date that this one brings.
    if (hasFailed) dispatch(hideErrorMessageAction());
    // With neither a date nor a failure the row shows the spinner, so clearing the failure brings
    // it back for the new try.
    setFailed(false);
    const earliest = await earliestSlotOf(portingNumber);
    if (!isLatest()) return;
    setEarliestDate(earliest);
    setFailed(!earliest);
    // The record takes the slot as the proposed date at once, so going on without opening the
    // calendar still leaves a portingDate for the request.
    if (earliest) addMnpInfo({ portingDate: earliest });
    else dispatch(showErrorMessageAction('Ошибка получения возможной даты переноса номера'));
  };

  // The effect event sees the values of the latest render, which lets the effect keep an empty
  // list and not ask again whenever the record changes.
  const askAtFirst = useEffectEvent(askForEarliest);
  useEffect(() => {
    askAtFirst();
  }, []);
  useConnectionReturn(() => hasFailed && askForEarliest());

  const openCalendar = () => {
    if (!earliestDate) return;
    trackTime('change_datetime_tap');
    // What goes along is the earliest slot, not the portingDate of the record, which may be a
    // later one by now.
    navigation.navigate('MnpTransferCalendarScreen', { earliestDate });
  };

  const submit = () => {
    trackTime('next_button_tap');
    // Without a date the same button is the retry: the step is not left until a slot has arrived.
    if (earliestDate) goOn();
    else askForEarliest();
  };

  return (
    <SaleFrame
      headerTitle="Дата переноса номера"
      mainTitle="Когда выполнить перенос номера?"
      step="time"
      testID={ID}
    >
      <FormPage
        foot={<ButtonOneTap onPress={submit} testID={testId(ID, 'ButtonOneTap')} title="Далее" />}
      >
        <TextStyled>
          Уточни у клиента желаемую дату и время переноса. Минимальный срок переноса - 8 дней.
        </TextStyled>
        <Pressable
          accessibilityRole="button"
          disabled={!earliestDate}
          onPress={openCalendar}
          style={styles.selector}
          testID={testId(ID, 'DateSelector')}
        >
          <View style={styles.texts}>
            <TextStyled style={styles.small}>Дата и время переноса</TextStyled>
            <TextStyled style={styles.date} title>
              {portingDate ? `${dayInWords(portingDate)}, ${timeOf(portingDate)}` : ''}
            </TextStyled>
          </View>
          {earliestDate || hasFailed ? (
            <Image source={icons.EditBlackIcon} style={hasFailed && styles.disabled} />
          ) : (
            <ActivityIndicator color={colors.blue} />
          )}
        </Pressable>
        <TextStyled style={styles.small}>
          Измени дату, если абоненту нужен другой срок переноса номера.
        </TextStyled>
      </FormPage>
    </SaleFrame>
  );
}

/**
 * The date keeps its 24 points of height while its text is empty, so the row does not jump when
 * the slot arrives.
 */
const styles = StyleSheet.create({
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.veryLightGray,
  },
  texts: { flex: 1, gap: 4 },
  small: { fontSize: 13, color: colors.gray },
  date: { minHeight: 24, lineHeight: 24 },
  disabled: { opacity: 0.35 },
});
