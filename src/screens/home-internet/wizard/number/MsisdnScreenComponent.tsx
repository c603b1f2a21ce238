/*
 * Draws the number step: the phone and name fields, a strip of other numbers, two checkboxes, the
 * check results and the buttons that follow from them. Data comes in by props and edits go out by
 * callbacks; the local state only counts picks from the strip. When a check is answered, the page
 * scrolls to the outcome.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Checkbox } from '@/components/controls/Checkbox';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage, type FormPageHandle } from '@/components/page/FormPage';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { PHONE_FIELD_MASK } from '@/components/text/textFormatters';
import { ESimWarningPopup } from '@/screens/sale/popups/ESimWarningPopup';
import { StepFrame } from '../frame/StepFrame';
import { CheckResults, type CheckResultsProps } from './CheckResults';
import { MsisdnPopup } from './MsisdnPopup';
import { MsisdnSlider, type SoldNumber } from './MsisdnSlider';
import { prepareMsisdn } from './subscriberChecks';

const ID = 'MsisdnScreen';

/**
 * Includes the props of CheckResults, as the whole object is spread into it below.
 */
interface MsisdnScreenComponentProps extends CheckResultsProps {
  /** The digits after "+7". */
  msisdnValue: string;
  nicknameValue: string;
  tariffs: SoldNumber[];
  isSimNeeded: boolean;
  isMnp: boolean;
  /**
   * Concerns the input alone; the button is also disabled while a check is loading.
   */
  isCheckDisabled: boolean;
  isLoading: boolean;
  isSimButtonVisible: boolean;
  isCheckboxesVisible: boolean;
  isMsisdnSliderVisible: boolean;
  /**
   * Takes the number without its leading 7, which MsisdnScreen adds.
   */
  onMsisdnChange: (digits: string) => void;
  onNicknameChange: (name: string) => void;
  onCheckPress: () => void;
  onPressNeedSim: () => void;
  onPressMnp: () => void;
  onNextButtonPress: () => void;
}

export function MsisdnScreenComponent(props: MsisdnScreenComponentProps) {
  const dispatch = useAppDispatch();
  // A masked field keeps what was typed, so a number from the list gets a fresh one.
  const [timesPicked, setTimesPicked] = useState(0);

  // On a small phone the outcome lies below the edge, behind the buttons that it brings.
  const page = useRef<FormPageHandle>(null);
  // Points at the View around the results, whose collapsable={false} keeps Android from flattening
  // it away. Without a native view there would be nothing to scroll to.
  const results = useRef<View>(null);
  // True once loading is over and the customer check has a status, whatever that status is. A new
  // check turns it false while loading, so the next answer scrolls the page again.
  const isAnswered = !props.isLoading && props.checks.isKmrCustomer !== undefined;
  // Depends on the flag alone, so typing or ticking a box does not scroll the page. As an effect
  // it runs after the results have been rendered.
  useEffect(() => {
    if (isAnswered && results.current) page.current?.reveal(results.current);
  }, [isAnswered]);

  // Checking and going on exclude each other through isCheckOk, but the sale button stands apart.
  // A passed check on a number that is not a subscriber's shows both the sale button and the one
  // for going on.
  const foot = (
    <>
      {!props.isCheckOk && (
        <ButtonOneTap
          disabled={props.isCheckDisabled || props.isLoading}
          onPress={props.onCheckPress}
          testID={testId(ID, 'Check')}
          title="Проверить"
        />
      )}
      {props.isSimButtonVisible && (
        <ButtonOneTap
          onPress={() =>
            dispatch(showPopupAction({ name: POPUP_NAMES.PELORIN_SHOW_SIM_SALE_POPUP }))
          }
          testID={testId(ID, 'Sale')}
          title="Перейти к продаже SIM"
        />
      )}
      {props.isCheckOk && (
        <ButtonOneTap onPress={props.onNextButtonPress} testID={testId(ID, 'Next')} title="Далее" />
      )}
    </>
  );

  // Both popups go through StepFrame, which mounts them only while this step is in front. The eSIM
  // warning is opened from a button in MsisdnPopup.
  return (
    <StepFrame
      disableTouchable
      headerTitle="MSISDN"
      mainTitle="Введи номер телефона клиента"
      popups={
        <>
          <ESimWarningPopup testID={testId(ID, 'ESimWarningPopup')} />
          <MsisdnPopup testID={testId(ID, 'MsisdnPopup')} />
        </>
      }
      step={2}
      testID={ID}
    >
      <FormPage foot={foot} isLong ref={page}>
        <TextInputDynamic
          fieldTitle="MSISDN для подключения ШПД"
          key={timesPicked}
          mask={PHONE_FIELD_MASK}
          onChangeText={props.onMsisdnChange}
          testID={testId(ID, 'Msisdn')}
          value={props.msisdnValue}
        />
        {props.isMsisdnSliderVisible && (
          <MsisdnSlider
            onPress={({ msisdn }) => {
              // Brings the number from the strip to the form the field uses, since the strip hands
              // over its entry as it stands.
              props.onMsisdnChange(prepareMsisdn(msisdn));
              // A new key, say 1 after 0, makes React discard the field and mount another that
              // starts from the picked number. This happens even when the same number is picked
              // again, which clears away a half-typed edit.
              setTimesPicked(timesPicked + 1);
            }}
            selectedMsisdn={props.msisdnValue}
            tariffs={props.tariffs}
            testID={testId(ID, 'MsisdnSlider')}
          />
        )}
        <TextInputDynamic
          autoCapitalize="none"
          // A correction that arrives with the tap on the button would end the check.
          autoCorrect={false}
          fieldTitle="Как обращаться"
          onChangeText={props.onNicknameChange}
          testID={testId(ID, 'Nickname')}
          value={props.nicknameValue}
        />
        {props.isCheckboxesVisible && (
          <View style={styles.checkboxes}>
            <Checkbox
              onPress={props.onPressNeedSim}
              size={20}
              testID={testId(ID, 'SimNeeded')}
              title="Требуется SIM"
              value={props.isSimNeeded}
            />
            <Checkbox
              onPress={props.onPressMnp}
              size={20}
              testID={testId(ID, 'Mnp')}
              title="Переход по MNP"
              value={props.isMnp}
            />
          </View>
        )}
        <View collapsable={false} ref={results} style={styles.results}>
          <CheckResults {...props} />
          <Loader showLoader={props.isLoading} size="small" />
        </View>
      </FormPage>
    </StepFrame>
  );
}

/**
 * The negative margin takes 8 off above and below, so a row of checkboxes 44 high adds only 28 to
 * the page while keeping its full touch height.
 */
const styles = StyleSheet.create({
  checkboxes: { flexDirection: 'row', gap: 16, minHeight: 44, marginVertical: -8 },
  results: { gap: 8 },
});
