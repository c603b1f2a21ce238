/*
 * Shows the form in which a new seller gives names, an outlet code, an e-mail and a photo before
 * signing. The component keeps no answers itself: useQuestionnaire owns them, and each FormPart
 * picks one answer out of the shared form state and hands it to its field, whose typing goes back
 * through the handlers from handlersOf. The result of the outlet check decides whether the address
 * line and one of the two bonus parts appear, and what the login form is told. The button at the
 * end runs sign and stays disabled while that waits for the outlet check.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { EmailField } from '@/components/fields/EmailField';
import { FormPart } from '@/components/fields/formState';
import { LockedField } from '@/components/fields/LockedField';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { AddPhoto } from '@/components/photo/AddPhoto';
import type { ImagePickerHandle } from '@/components/photo/useImagePicker';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { TextWithLink } from '@/components/text/TextWithLink';
import { formatToPhoneNumber } from '@/components/text/textFormatters';
import { DealerBonusField } from '@/screens/shared/dealer-bonus/DealerBonusField';
import { DealerBonusInfoPopup } from '@/screens/shared/dealer-bonus/DealerBonusInfoPopup';
import { KumraNumberConfirmation } from '@/screens/shared/dealer-bonus/KumraNumberConfirmation';
import { CancelAuthPopup } from '../popups/CancelAuthPopup';
import { useSignInNavigation } from '../routes';
import { QivLoginForm } from './QivLoginForm';
import { QuestionnairePopups } from './QuestionnairePopups';
import { useQuestionnaire } from './useQuestionnaire';

/**
 * The wrapper takes this as its testID, and the parts below pass it to testId with a name of their
 * own, so a change here changes the ids of the whole screen.
 */
const SCREEN = 'SellerProfileScreen';
/**
 * Limits the three name fields while they are typed in; the outlet code and the e-mail get no such
 * limit here.
 */
const LONGEST_NAME = 255;

/**
 * The inputs appear in this order, while the focus moves on in the order of noAnswers, so both
 * have to be changed together. The const assertion keeps each question a literal type, which lets
 * it index the answers and the mistakes.
 */
const NAMES = [
  { question: 'surname', title: 'Фамилия' },
  { question: 'firstName', title: 'Имя' },
  { question: 'patronymicName', title: 'Отчество' },
] as const;

/** What a new seller tells before the registration. */
function SellerProfile() {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  // Has to be the same name as closingPopupName below, because CancelAuthPopup is the popup passed
  // along with it.
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_AUTHORIZATION);
  // Shared by two siblings: AddPhoto receives it as its ref, and QuestionnairePopups as a prop, so
  // that the popups can reach the picker. It is null until AddPhoto has mounted.
  const photo = useRef<ImagePickerHandle>(null);
  // The mistakes in wrong already include the outcome of the outlet check. bonusTo is false when
  // no bonus is paid and otherwise names one of two numbers, so the two bonus parts never appear
  // together.
  const { answers, wrong, handlersOf, phoneNumber, bonusTo, ...questionnaire } = useQuestionnaire();
  // DealerBonusField calls its change handler by another name, so the handlers can't be spread as
  // they are for the other fields. Its blur and submit handlers are left out, and leaving it
  // therefore doesn't run leave. The ref is still needed: through it sign can focus a wrong
  // number, and the hook learns when the field is gone.
  const { onChangeText: changeBonusNumber, ref: bonusField } = handlersOf('phoneNumberBonus');
  const explain = (name: PopupName) => dispatch(showPopupAction({ name }));

  // The address needs both a text and a code that isn't marked wrong: a closed outlet may come
  // with an address, but its code is marked, so the line stays away. With a paid bonus and an own
  // number that isn't a Kumra one, bonusTo is 'another number' and the input appears above the
  // locked phone number; with 'own number' the confirmation appears below it instead.
  return (
    <ScreenWrapper
      closingPopup={<CancelAuthPopup testID={testId(SCREEN, 'CancelAuthPopup')} />}
      closingPopupName={POPUP_NAMES.CANCEL_AUTHORIZATION}
      disableTouchable
      headerTitle="Регистрация"
      hideBackButton
      testID={SCREEN}
    >
      <FormPage isLong testID={testId(SCREEN, 'FormPage')}>
        <TextStyled accessibilityRole="header" title>
          Анкета продавца
        </TextStyled>
        {NAMES.map(({ question, title }) => (
          <FormPart form={answers} key={question} pick={(given) => given[question]}>
            {(value) => (
              <TextInputDynamic
                {...handlersOf(question)}
                fieldTitle={title}
                isError={wrong[question]}
                maxLength={LONGEST_NAME}
                testID={testId(SCREEN, question)}
                value={value}
              />
            )}
          </FormPart>
        ))}
        <FormPart form={answers} pick={(given) => given.outletCode}>
          {(outletCode) => (
            <TextInputWithIcon
              {...handlersOf('outletCode')}
              fieldTitle="Код торговой точки"
              icon={icons.QuestionIcon}
              iconLabel="Где узнать код"
              isError={wrong.outletCode}
              keyboardType="number-pad"
              onPressIcon={() => explain(POPUP_NAMES.OUTLET_CODE_INFO)}
              testID={testId(SCREEN, 'OutletCode')}
              value={outletCode}
            />
          )}
        </FormPart>
        {questionnaire.outletAddress && !wrong.outletCode ? (
          <TextStyled style={styles.gray} testID={testId(SCREEN, 'OutletAddress')}>
            {questionnaire.outletAddress}
          </TextStyled>
        ) : null}
        {bonusTo === 'another number' && (
          <FormPart form={answers} pick={(given) => given.phoneNumberBonus}>
            {(phoneNumberBonus) => (
              <DealerBonusField
                fieldType="input"
                initialBonusPhoneNumber={phoneNumberBonus}
                isDealerBonusError={wrong.phoneNumberBonus}
                onChangeBonusPhoneNumber={changeBonusNumber}
                ref={bonusField}
                testID={testId(SCREEN, 'DealerBonusField')}
              />
            )}
          </FormPart>
        )}
        <LockedField
          changeLockedFieldHandler={() => explain(POPUP_NAMES.PHONE_NUMBER_INFO)}
          testID={testId(SCREEN, 'PhoneNumber')}
          title="Контактный номер телефона"
          value={formatToPhoneNumber(phoneNumber)}
        />
        {bonusTo === 'own number' && (
          <KumraNumberConfirmation testID={testId(SCREEN, 'KumraNumberConfirmation')} />
        )}
        <FormPart form={answers} pick={(given) => given.email}>
          {(email) => (
            <EmailField
              {...handlersOf('email')}
              isError={wrong.email}
              testID={testId(SCREEN, 'Email')}
              value={email}
            />
          )}
        </FormPart>
        <AddPhoto phoneNumber={phoneNumber} ref={photo} testID={testId(SCREEN, 'AddPhoto')} />
        <QivLoginForm
          isMonobrand={questionnaire.needsPortalAccount}
          loginSelectorHintStyle={questionnaire.isAccountMissed && styles.red}
          phoneNumber={phoneNumber}
          testID={testId(SCREEN, 'QivLoginForm')}
        />
        <TextWithLink
          link="правилами использования."
          onPress={() => navigation.push('Document', { mainTitle: 'Правила использования' })}
          testID={testId(SCREEN, 'Rules')}
          text="Отправляя анкету, ты соглашаешься с"
        />
        <ButtonOneTap
          disabled={questionnaire.isChecking}
          isLoading={questionnaire.isChecking}
          onPress={questionnaire.sign}
          testID={testId(SCREEN, 'ButtonOneTap')}
          title="Подписать анкету"
        />
      </FormPage>
      <QuestionnairePopups photo={photo} testID={testId(SCREEN, 'QuestionnairePopups')} />
      <DealerBonusInfoPopup testID={testId(SCREEN, 'DealerBonusInfoPopup')} />
    </ScreenWrapper>
  );
}

/**
 * Wrapped once, as the module loads. Wrapping during a render would make a new component type each
 * time, and React would remount the form and lose what was typed.
 */
export const SellerProfileScreen = withScreenshotProtection(SellerProfile);

/**
 * Stands below the component that uses it, which works because the styles are read only when it
 * renders, after the module has been evaluated.
 */
const styles = StyleSheet.create({
  gray: { color: colors.gray },
  red: { color: colors.red },
});
