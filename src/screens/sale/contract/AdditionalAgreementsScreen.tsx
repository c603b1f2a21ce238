/*
 * Shows the client a list of refusals as check boxes and keeps them in the store's
 * `sellSim.agreements`. There is no save button: a press dispatches the new set, the selector
 * returns it and the box is redrawn, so going back loses nothing.
 */
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { saveAgreementsAction } from '../model/sellSimSlice';
import { useSaleStep } from '../useSaleStep';
import { DocumentWrapper } from './DocumentWrapper';

const SCREEN = 'AdditionalAgreementsScreen';

/**
 * Each pair is a key of `sellSim.agreements` and its label, in the order shown. The labels are
 * worded as refusals, so true means that the client does not agree. `as const` keeps the keys as
 * literal types, which lets the compiler check `refused[key]`.
 */
const REFUSALS = [
  ['connections', 'Не согласен на использование сведений для оказания услуг связи'],
  [
    'passInfo',
    'Не согласен на передачу сведений третьим лицам в соответствии с п. 8.4.2 условий оказания услуг связи',
  ],
  ['advertising', 'Не согласен получать рекламу'],
  ['notAcceptDs', 'Не согласен на простую электронную подпись'],
  ['isNotTariffSms', 'Не согласен получать изменения тарифов в Личном кабинете вместо SMS'],
] as const;

/** What the client may refuse. Each tick counts at once. */
export function AdditionalAgreementsScreen() {
  const dispatch = useAppDispatch();
  const { track } = useSaleStep('agreements');
  const refused = useAppSelector(({ sellSim }) => sellSim.agreements);
  return (
    <DocumentWrapper
      barTitle="Дополнительные условия"
      heading="Вы подтверждаете следующее:"
      testID={SCREEN}
    >
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list}>
        {REFUSALS.map(([key, title]) => (
          <CheckBoxItem
            key={key}
            onPress={() => {
              // Sends the whole set with one key flipped, so the other refusals are carried along.
              dispatch(saveAgreementsAction({ ...refused, [key]: !refused[key] }));
              // Sent for a tick and for its removal alike; the event names the key but not the new
              // value.
              track('Docs_Agreement', 'Docs_Agreement_additional_terms_open', key);
            }}
            testID={testId(SCREEN, key)}
            title={title}
            value={refused[key]}
          />
        ))}
      </ScrollView>
    </DocumentWrapper>
  );
}

/**
 * `onPress` and `testID` are passed on to the Pressable through `...box`, so a prop added here
 * lands on the box, not on the row, unless it is taken out first.
 */
interface CheckBoxItemProps {
  title: string;
  value: boolean;
  onPress: () => void;
  testID: string;
}

/** Only the box takes a press: a finger that follows the text refuses nothing. */
const CheckBoxItem = ({ title, value, ...box }: CheckBoxItemProps) => (
  <View style={styles.row}>
    <Pressable
      {...box}
      accessibilityLabel={title}
      accessibilityRole="checkbox"
      aria-checked={value}
      style={styles.reach}
    >
      <View style={[styles.box, value && styles.ticked]}>
        {value && <Image source={icons.CheckboxMaskWhiteIcon} />}
      </View>
    </Pressable>
    <TextStyled aria-hidden style={styles.title}>
      {title}
    </TextStyled>
  </View>
);

/**
 * `reach` widens the touch area around the 24 point box to 12 + 24 + 12 = 48 points in height. It
 * also supplies the page's left margin, which is why `list` pads only the right side.
 */
const styles = StyleSheet.create({
  list: { gap: 8, paddingRight: HORIZONTAL_PAGE_PADDING, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  reach: { paddingVertical: 12, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.slightlyBlue,
  },
  ticked: { borderColor: colors.black, backgroundColor: colors.black },
  title: { flex: 1, marginTop: 14 },
});
