/*
 * Collects birth date, sex, email and education and registers the user on the portal. The entries
 * live in one form state, which FormPart and useFormPart read piece by piece; the date field and
 * the date popup both write the same birthDate string. On submit checkRegistration turns the
 * entries and the stored profile into either a request or a set of faults. Faults mark the fields,
 * while a sent request leads to QivRegistrationResult with the portal's answer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { EmailField } from '@/components/fields/EmailField';
import { emailOf } from '@/components/fields/email';
import { FormPart, useFormPart, useFormState } from '@/components/fields/formState';
import { Select } from '@/components/fields/Select';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { DatePickerInput } from '@/components/pickers/DatePickerInput';
import { DatePickerPopup } from '@/components/pickers/DatePickerPopup';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { TextWithLink } from '@/components/text/TextWithLink';
import { usePortalNavigation } from '../routes';
import { usePortalStep } from '../usePortalStep';
import {
  checkRegistration,
  dateOf,
  type Faults,
  type RegistrationForm,
  typedOf,
} from './application';
import { EducationLevelPopup, educationText } from './EducationLevelPopup';

const SCREEN = 'QivRegisterScreen';

/**
 * The short codes are what the form stores and what checkRegistration receives; the titles are
 * only shown.
 */
const SEXES = [
  { sex: 'm', title: 'Мужской' },
  { sex: 'w', title: 'Женский' },
] as const;

/** Asks for what the portal wants to know of a seller beyond the profile. */
export function QivRegisterScreen() {
  const dispatch = useAppDispatch();
  const navigation = usePortalNavigation();
  const run = usePortalStep();
  const profile = useAppSelector(({ user }) => user.userProfile);
  // Sex and education are left out and so stay undefined until chosen: neither sex button is
  // selected, and educationText finds no title.
  const form = useFormState<RegistrationForm>(() => ({
    birthDate: '',
    email: profile.email ?? '',
  }));
  // Read with the hook and not through a FormPart because two separate places need it, the Select
  // and the popup at the end.
  const education = useFormPart(form, (given) => given.education);
  // Kept apart from the entries and filled by submit, so an untouched form shows no errors.
  const [faults, setFaults] = useState<Faults>({});

  // The type parameter ties the value to its field, so a string cannot be stored as education. A
  // change lifts the mark of its own field only: with birthDate and sex both marked, picking a sex
  // leaves birthDate marked.
  const change = <Name extends keyof RegistrationForm>(
    name: Name,
    value: RegistrationForm[Name],
  ) => {
    // Builds on the last state, so two changes in quick succession do not undo each other.
    form.set((last) => ({ ...last, [name]: value }));
    // An address that is being mended is not right yet.
    if (name !== 'email' && faults[name]) setFaults((last) => ({ ...last, [name]: false }));
  };

  const submit = () =>
    run(async (isStillOpen) => {
      // Counted before the check, so submit_reg also includes forms that turn out to be faulty and
      // are never sent.
      trackEvent('qiv', 'submit_reg');
      // The entries are read at the moment of submitting. The profile adds what the form does not
      // ask for, such as the outlet code, and the date is the day on which the age is judged.
      const { faults: found, request } = checkRegistration(form.get(), profile, new Date());
      // Replaces the whole set, which is also what clears an email mark after the address has been
      // corrected.
      setFaults(found);
      // No request means that something is faulty; the marks are set by now, and nothing goes to
      // the portal.
      if (!request) return;
      // The default list lets the result screen receive an array even when the answer carries no
      // error_codes.
      const { error, error_codes: errors = [] } = await apiCatalogue.qiv.qivRegister(request);
      if (!isStillOpen()) return;
      const result = { success: error === 0, email: request.email, errors };
      // After success the form gives up its place to the result. After a refusal the result opens
      // on top of it, so the entries are still there to be corrected.
      if (result.success) navigation.replaceSelf('QivRegistrationResult', result);
      else navigation.navigate('QivRegistrationResult', result);
      trackEvent('qiv', result.success ? 'submit_reg_success' : 'submit_reg_error');
    });

  return (
    <ScreenWrapper
      headerTitle="Регистрация"
      hideBackButton
      rightButtonAction={navigation.toStart}
      testID={SCREEN}
    >
      <FormPage
        foot={<ButtonOneTap onPress={submit} testID={testId(SCREEN, 'Submit')} title="Отправить" />}
        testID={testId(SCREEN, 'FormPage')}
      >
        <TextStyled>Нужно дополнить данные для регистрации на портале обучения.</TextStyled>
        <FormPart form={form} pick={({ birthDate }) => birthDate}>
          {(birthDate) => (
            <DatePickerInput
              date={birthDate}
              isError={faults.birthDate}
              name="Дата рождения"
              onDateManualChanged={(typed) => change('birthDate', typed)}
              testID={testId(SCREEN, 'BirthDate')}
            />
          )}
        </FormPart>
        <View>
          <TextStyled style={styles.hint}>Пол</TextStyled>
          <View style={styles.sexes}>
            {SEXES.map(({ sex, title }) => (
              <FormPart form={form} key={sex} pick={(given) => given.sex === sex}>
                {(isSelected) => (
                  <SelectionButton
                    isError={faults.sex}
                    onPress={() => change('sex', sex)}
                    selected={isSelected}
                    testID={testId(SCREEN, `Sex${sex}`)}
                    title={title}
                  />
                )}
              </FormPart>
            ))}
          </View>
          {faults.sex && <TextStyled style={styles.fault}>Не указан пол</TextStyled>}
        </View>
        <FormPart form={form} pick={({ email }) => email}>
          {(email) => (
            <EmailField
              isError={faults.email}
              onChangeText={(typed) => change('email', emailOf(typed))}
              testID={testId(SCREEN, 'Email')}
              value={email}
            />
          )}
        </FormPart>
        <TextStyled style={styles.hint}>
          На email будет отправлен логин и ссылка подтверждения регистрации.
        </TextStyled>
        <Select
          icon={icons.ChevronRightBlackIcon}
          isError={faults.education}
          onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.QIV_EDUCATION_LEVEL }))}
          placeholder="Уровень образования"
          testID={testId(SCREEN, 'Education')}
          value={educationText(education)}
        />
        <TextWithLink
          link="согласие на обработку персональных данных."
          onPress={() => {
            // Opened with navigate and not replaceSelf, so the half-filled form is kept while the
            // text of the consent is read.
            navigation.navigate('Document', { mainTitle: 'Согласие на обработку данных' });
            trackEvent('qiv', 'pers_agreement_open');
          }}
          testID={testId(SCREEN, 'Agreement')}
          text="Отправляя анкету, даю"
        />
      </FormPage>
      <FormPart form={form} pick={({ birthDate }) => birthDate}>
        {(birthDate) => (
          <DatePickerPopup
            date={dateOf(birthDate)}
            onSelectDate={(date) => change('birthDate', typedOf(date))}
            testID={testId(SCREEN, 'DatePickerPopup')}
          />
        )}
      </FormPart>
      <EducationLevelPopup
        educationLevel={education}
        setEducationLevel={(level) => change('education', level)}
        testID={testId(SCREEN, 'EducationLevelPopup')}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  hint: { color: colors.gray },
  sexes: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
  fault: { color: colors.red },
});
