/*
 * Takes the ICC and PUK of a card by keyboard and tries to put that card into the order item named
 * by the route parameters. Submitting checks the lengths first, then runs takeCardIntoOrder under
 * the loader and leaves its failures to tellUntold. The second button moves to the scanner with
 * the same target, so either way of entry serves the same item. The fields are drawn from one
 * table, whose names are also the keys of the typed values and the error marks.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { useSale } from '@/screens/sale/model/sellSimClientDataContext';
import { tellUntold } from '@/screens/sale/shared/availableCard';
import { SaleFrame } from '@/screens/sale/shared/SaleFrame';
import { TOTAL_INTERNET_ORDERS_STEPS } from '../model/handOut';
import { ChooseAnotherSIMPopup, UnableToIssueSIMPopup } from '../popups/CardRefusalPopups';
import { useOrderParams, useOrdersNavigation } from '../routes';
import { takeCardIntoOrder } from '../shared/takeCardIntoOrder';
import { cardEntryRoute } from './cardEntryRoute';

const ID = 'InternetOrderManualInputSIMScreen';
const NO_CAMERA = 'Вы запретили доступ к камере, перейдите в настройки и включите доступ';

/**
 * Each length is used twice, as the number of places in the mask and as the least that submit
 * accepts, so a field has to be filled completely.
 */
const ICC_MAX_LENGTH = 20;
const PUC_MAX_LENGTH = 8;

/**
 * The constant assertion keeps the names as literal types, which lets them index the typed values
 * and the error marks. The order here is also the order in which short fields are found.
 */
const FIELDS = [
  { name: 'icc', title: 'ICC', length: ICC_MAX_LENGTH },
  { name: 'puk', title: 'PUK', length: PUC_MAX_LENGTH },
] as const;

/** Takes a card into an order by what is printed on it. */
export function InternetOrderManualInputSIMScreen() {
  const dispatch = useAppDispatch();
  const navigation = useOrdersNavigation();
  const target = useOrderParams<typeof ID>();
  const sale = useSale();
  // A screen below another in the stack can stay mounted, so being mounted does not tell whether
  // its popups should be there; focus does.
  const isFocused = useIsFocused();
  const [typed, setTyped] = useState({ icc: '', puk: '' });
  const [wrong, setWrong] = useState({ icc: false, puk: false });

  const submit = () => {
    // Marks the first short field and stops: 19 digits of ICC mark the ICC even if the PUK is
    // short too, while 20 and 7 mark the PUK.
    const short = FIELDS.find(({ name, length }) => typed[name].length < length);
    if (short) return setWrong({ ...wrong, [short.name]: true });
    Keyboard.dismiss();
    // The catch sits inside the loader's task, so a failure is dealt with as part of the same
    // task.
    underLoader(() =>
      takeCardIntoOrder(sale, typed, target).catch((failure) => tellUntold(sale, failure)),
    );
  };

  // cardEntryRoute answers with either the scanner or the name of this very screen. The second
  // answer means there is no camera to use, so a message is shown instead of navigating to where
  // the seller already is.
  const scan = async () => {
    Keyboard.dismiss();
    if ((await cardEntryRoute()) === 'ScanSIM') navigation.navigate('ScanSIM', target);
    else dispatch(showErrorMessageAction(NO_CAMERA));
  };

  return (
    <SaleFrame
      headerTitle="Информация о SIM"
      mainTitle="Введи данные SIM-карты"
      progressBar={{ currentStep: 2, totalSteps: TOTAL_INTERNET_ORDERS_STEPS }}
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap onPress={submit} testID={testId(ID, 'ContinueButton')} title="Продолжить" />
        }
      >
        {FIELDS.map(({ name, title, length }) => (
          <TextInputDynamic
            fieldTitle={title}
            isError={wrong[name]}
            key={name}
            mask={`[${'0'.repeat(length)}]`}
            onChangeText={(digits) => {
              setTyped((before) => ({ ...before, [name]: digits }));
              // Typing clears the mark of this field alone; the length is not checked again until
              // the next submit.
              setWrong((before) => ({ ...before, [name]: false }));
            }}
            testID={testId(ID, title)}
            value={typed[name]}
          />
        ))}
        {/* In the foot it would leave room for one field only above the keyboard. */}
        <ButtonOneTap
          onPress={scan}
          testID={testId(ID, 'ScanButton')}
          title="Сканировать SIM"
          type="secondary"
        />
      </FormPage>
      {/* The scanner, which may lie above, has its own. */}
      {isFocused && (
        <>
          <UnableToIssueSIMPopup testID={testId(ID, 'UnableToIssueSIMPopup')} />
          <ChooseAnotherSIMPopup testID={testId(ID, 'ChooseAnotherSIMPopup')} />
        </>
      )}
    </SaleFrame>
  );
}
