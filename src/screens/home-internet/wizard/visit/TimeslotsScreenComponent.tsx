/*
 * Draws the visit step from props: days, the intervals of the chosen day, notices and the buttons
 * at the foot. The parent owns every choice and gets presses through callbacks. While slots load,
 * a loader replaces the days and intervals, but the foot stays. The layout keeps its heights, so
 * that rows do not move when a day is chosen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { FormPage } from '@/components/page/FormPage';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, HORIZONTAL_PAGE_PADDING } from '@/components/theme';
import type { VisitInterval } from '../../model/answers';
import { DateSlots } from '../../shared/DateSlots';
import { Notice } from '../frame/Notice';
import { StepFrame } from '../frame/StepFrame';
import { timesText, type VisitDay } from './visit';

const ID = 'TimeslotsScreen';

/**
 * Kept apart from the screen's props because `Intervals` needs just these four, and the screen
 * passes its own props straight on.
 */
interface IntervalsProps {
  intervalOptions: VisitInterval[];
  /**
   * Undefined until an interval is pressed and again after a change of day.
   */
  selectedInterval?: VisitInterval;
  setSelectedInterval: (interval: VisitInterval) => void;
  /** A reservation runs, or stands. */
  isFixed: boolean;
}

interface TimeslotsScreenComponentProps extends IntervalsProps {
  /**
   * An empty list, once loading has ended, shows the text about no slots.
   */
  dateOptions: VisitDay[];
  selectedDate?: VisitDay;
  setSelectedDate: (day: VisitDay) => void;
  isTimeslotsLoading: boolean;
  isReserveLoading: boolean;
  /**
   * True while no interval is chosen. The button is also disabled while a reservation runs.
   */
  isReserveDisabled: boolean;
  /**
   * Warns that the day and time may still change after the order is processed.
   */
  isShowAlert: boolean;
  /**
   * Picks which main button is shown, Next or Reserve; it does not disable Next.
   */
  isNextButtonEnabled: boolean;
  onReserveTimeslot: () => void;
  onNextButtonPress: () => void;
  /**
   * Skip stays available in each state of the foot, even during a reservation.
   */
  onSkipPress: () => void;
}

export function TimeslotsScreenComponent(props: TimeslotsScreenComponentProps) {
  // The key makes Next a new button when it replaces Reserve. Without it React would keep one
  // instance in that place and only change its props, so a press state could carry over from one
  // action to the other.
  const foot = (
    <>
      <Loader containerStyle={styles.reserving} showLoader={props.isReserveLoading} size="small" />
      {props.isNextButtonEnabled ? (
        <ButtonOneTap
          key="next"
          onPress={props.onNextButtonPress}
          testID={testId(ID, 'Next')}
          title="Далее"
        />
      ) : (
        <ButtonOneTap
          disabled={props.isReserveDisabled || props.isReserveLoading}
          onPress={props.onReserveTimeslot}
          testID={testId(ID, 'Reserve')}
          title="Зарезервировать"
        />
      )}
      <ButtonOneTap
        onPress={props.onSkipPress}
        testID={testId(ID, 'Skip')}
        title="Пропустить"
        type="secondary"
      />
    </>
  );
  // A chosen day without intervals gets the text in a box as high as the strip. Before a day is
  // chosen the list is empty too, but then the empty strip is drawn, so the notices below stay
  // where they are.
  return (
    <StepFrame
      headerTitle="Визит мастера"
      hideBackButton
      mainTitle="Спроси у клиента, когда будет удобно встретить мастера"
      step={6}
      testID={ID}
    >
      <FormPage foot={foot}>
        {props.isTimeslotsLoading ? (
          <Loader containerStyle={styles.loading} showLoader />
        ) : (
          <>
            {props.dateOptions.length === 0 && <NoSlots />}
            <DateSlots
              dateOptions={props.dateOptions}
              isFixed={props.isFixed}
              selectedDate={props.selectedDate}
              setSelectedDate={props.setSelectedDate}
              testID={testId(ID, 'DateSlots')}
            />
            {props.selectedDate && props.intervalOptions.length === 0 ? (
              <View style={styles.bookedUp}>
                <NoSlots />
              </View>
            ) : (
              <Intervals {...props} />
            )}
            {/* Below the days, which must not move away under the finger. */}
            {props.isShowAlert && (
              <Notice
                tone="bad"
                text="Предупреди клиента, что после обработки заявки дата и время визита могут измениться"
              />
            )}
            <TextStyled style={styles.note}>
              Дату и время визита мастера можно изменить, когда позвонит оператор.
            </TextStyled>
          </>
        )}
      </FormPage>
    </StepFrame>
  );
}

/**
 * Serves both cases: no days at all, and a day with no intervals.
 */
const NoSlots = () => <TextStyled style={styles.none}>Нет доступных слотов</TextStyled>;

/**
 * The strip cancels the page's side padding with a negative margin, and its content adds the same
 * padding again. The buttons line up with the page at rest and scroll up to the edges of the
 * screen.
 */
const Intervals = ({
  intervalOptions,
  selectedInterval,
  setSelectedInterval,
  isFixed,
}: IntervalsProps) => (
  <ScrollView
    contentContainerStyle={styles.intervals}
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
  >
    {intervalOptions.map((interval, index) => {
      // Compared by `Id`, so the mark survives when equal intervals arrive as new objects. With
      // nothing chosen the right side is undefined.
      const isChosen = interval.Id === selectedInterval?.Id;
      // Once the visit is fixed a press does nothing, and the intervals that were not chosen fade,
      // so the reserved one stands out.
      return (
        <View key={interval.Id} style={isFixed && !isChosen && styles.faint}>
          <SelectionButton
            buttonStyle={styles.interval}
            onPress={() => isFixed || setSelectedInterval(interval)}
            selected={isChosen}
            testID={testId(ID, `Interval${index}`)}
            title={timesText(interval)}
          />
        </View>
      );
    })}
  </ScrollView>
);

/**
 * Shared by the buttons, the strip and the box for a day without intervals, so all three keep one
 * height. Half of it, 22, rounds the ends of a button fully.
 */
const INTERVAL_HEIGHT = 44;

const styles = StyleSheet.create({
  loading: { paddingVertical: 48 },
  reserving: { marginBottom: 12 },
  none: { textAlign: 'center' },
  bookedUp: { justifyContent: 'center', minHeight: INTERVAL_HEIGHT },
  note: { color: colors.gray },
  strip: { marginHorizontal: -HORIZONTAL_PAGE_PADDING },
  intervals: { minHeight: INTERVAL_HEIGHT, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  interval: { minHeight: INTERVAL_HEIGHT, marginBottom: 0, borderRadius: INTERVAL_HEIGHT / 2 },
  faint: { opacity: 0.4 },
});
