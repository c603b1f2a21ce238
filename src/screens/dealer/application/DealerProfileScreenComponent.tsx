/*
 * Draws the application form and passes edits, the choice of kind and the submit to its parent,
 * which owns the values. The kind selects one entry of KINDS, and from it come the id field, its
 * title and its hint. After a submit the returned marks are kept here as well, and an effect
 * scrolls back to the personal fields if one of them is wrong. Leaving is confirmed in a popup
 * before the parent is told.
 */
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { FormPage, type FormPageHandle } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextWithLink } from '@/components/text/TextWithLink';
import { PHONE_FIELD_MASK } from '@/components/text/textFormatters';
import { CancelAuthPopup } from '@/screens/sign-in/popups/CancelAuthPopup';
import { DealerEmailField, FieldFault } from '../sign-in/DealerEmailField';
import type { ApplicantKind, ApplicationForm, FieldName } from './applicationForm';

const ID = 'DealerProfileScreen';
const LONGEST_TEXT = 255;
/**
 * The fields inside the view that the page can scroll to. A field moved into or out of that view
 * has to be moved here too, or a submit scrolls for the wrong marks.
 */
const PERSONAL_FIELDS = ['surname', 'name', 'patronymic', 'phoneNumber', 'email'] as const;

/** Each kind of applicant names those that they work for in a field of its own. */
const KINDS = {
  DealerB2C: {
    title: 'Я - дилер B2C',
    field: 'dealerId',
    fieldTitle: 'ID дилера ',
    hintEvent: 'dealer_id_tip',
    hintPopup: POPUP_NAMES.DEALER_ID_HINT,
    hint: 'Укажите ID дилера(ов). Если необходимо указать несколько ID, перечислите их через запятую. Например: 123, 124, 125',
  },
  AgentB2B: {
    title: 'Я - агент B2B',
    field: 'outletCode',
    fieldTitle: 'Код торговой точки',
    hintEvent: 'outlet_code_tip',
    hintPopup: POPUP_NAMES.OUTLET_CODE_HINT,
    hint: 'Укажите код торговой точки. Если необходимо указать несколько кодов, перечислите их через запятую. Например: 123, 124, 125',
  },
} as const;

interface DealerProfileScreenComponentProps {
  form: ApplicationForm;
  kind: ApplicantKind;
  /**
   * Gets the text as typed; the parent formats it and gives it back through the form.
   */
  handleChange: (name: FieldName, text: string) => void;
  handlePressSelectionBtn: (kind: ApplicantKind) => void;
  handlePressTermsOfUseBtn: () => void;
  /**
   * Called only after the user has confirmed in the cancel popup.
   */
  handleCloseRegistationScreen: () => void;
  /** Answers the form with its marks. */
  handleSubmit: () => ApplicationForm;
}

export function DealerProfileScreenComponent({
  form,
  kind,
  handleChange,
  handlePressSelectionBtn,
  handlePressTermsOfUseBtn,
  handleCloseRegistationScreen,
  handleSubmit,
}: DealerProfileScreenComponentProps) {
  const dispatch = useAppDispatch();
  // Everything that differs between the kinds is read from here. The id input is also keyed by the
  // kind, so a switch mounts a new input instead of giving the old one another field's value. The
  // text typed for the other kind stays in the form.
  const ids = KINDS[kind];
  // Ties an input to its entry in the form: value and mark come from the state, and edits go back
  // under the same name. It is spread first, so that later props can add to it or override it.
  const field = (name: FieldName) => ({
    ...form[name],
    onChangeText: (text: string) => handleChange(name, text),
    testID: testId(ID, name),
  });
  const nameField = {
    autoCapitalize: 'words',
    autoCorrect: false,
    maxLength: LONGEST_TEXT,
  } as const;
  // Words are shown only for a marked field that has some text. After a failed submit, a phone of
  // 958 is told to be incomplete, while an empty one has just its mark.
  const isBegunWrongly = (name: FieldName) => form[name].isError && form[name].value !== '';

  // From the button the first fields are out of sight, and with them their marks.
  const page = useRef<FormPageHandle>(null);
  // The view under this ref is not collapsable, because Android may otherwise drop a view that
  // only lays out its children, and there would be nothing to scroll to.
  const person = useRef<View>(null);
  // The form as it was at the last submit, kept apart from the live one so that typing doesn't
  // scroll the page.
  const [checked, setChecked] = useState<ApplicationForm>();
  const submit = () => setChecked(handleSubmit());
  // Waits for the render after the submit. Each check builds a new form object, so a second submit
  // with the same faults scrolls again. Before the first submit there is nothing checked and
  // nothing moves.
  useEffect(() => {
    // With only the position or the id wrong this is false, and the page stays where it is, near
    // those fields.
    const isWrong = PERSONAL_FIELDS.some((name) => checked?.[name].isError);
    if (isWrong && person.current) page.current?.reveal(person.current);
  }, [checked]);

  return (
    <ScreenWrapper
      closingPopup={
        <CancelAuthPopup
          cancelPopupMainText="Хотите прервать регистрацию?"
          onConfirmCancelAction={handleCloseRegistationScreen}
          testID={testId(ID, 'CancelAuthPopup')}
        />
      }
      closingPopupName={POPUP_NAMES.CANCEL_AUTHORIZATION}
      disableTouchable
      headerTitle="Регистрация"
      hideBackButton
      mainTitle="Анкета дилера"
      testID={ID}
    >
      <FormPage isLong ref={page}>
        <View collapsable={false} ref={person} style={styles.person}>
          <TextInputDynamic {...field('surname')} {...nameField} fieldTitle="Фамилия" />
          <TextInputDynamic {...field('name')} {...nameField} fieldTitle="Имя" />
          <TextInputDynamic {...field('patronymic')} {...nameField} fieldTitle="Отчество" />
          <View>
            <TextInputDynamic
              {...field('phoneNumber')}
              fieldTitle="Номер телефона"
              mask={PHONE_FIELD_MASK}
              placeholder="+7"
            />
            {isBegunWrongly('phoneNumber') && <FieldFault text="Укажите номер полностью" />}
          </View>
          <DealerEmailField
            {...field('email')}
            fieldTitle="Email"
            isFaultTold={isBegunWrongly('email')}
          />
        </View>
        <View style={styles.kinds}>
          {(['DealerB2C', 'AgentB2B'] as const).map((one) => (
            <SelectionButton
              key={one}
              onPress={() => handlePressSelectionBtn(one)}
              selected={one === kind}
              title={KINDS[one].title}
            />
          ))}
        </View>
        <TextInputWithIcon
          {...field(ids.field)}
          fieldTitle={ids.fieldTitle}
          icon={icons.QuestionIcon}
          iconLabel="Подсказка"
          key={kind}
          // The number pad of iOS has neither comma nor space.
          keyboardType={Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric'}
          onPressIcon={() => {
            trackEvent('Auth', ids.hintEvent);
            // The popup at the end of the page takes its name from the same entry, so the hint
            // that opens belongs to the kind now selected.
            dispatch(showPopupAction({ name: ids.hintPopup }));
          }}
        />
        <TextInputDynamic {...field('position')} fieldTitle="Должность" maxLength={LONGEST_TEXT} />
        <TextWithLink
          link="согласие на обработку персональных данных."
          onPress={handlePressTermsOfUseBtn}
          text="Отправляя анкету, вы даете"
        />
        {/* A browser gives the button the focus, and the page would keep it in sight like a field. */}
        <View onFocus={(event) => event.stopPropagation()}>
          <ButtonOneTap onPress={submit} testID={testId(ID, 'Submit')} title="Далее" />
        </View>
      </FormPage>
      <Popup
        name={ids.hintPopup}
        oneButtonMode={{
          mainText: ids.hint,
          button: { text: 'Закрыть', onPress: () => dispatch(hidePopupAction()) },
        }}
        testID={testId(ID, 'Hint')}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  person: { gap: 16 },
  // The buttons bring their own space to the right and below.
  kinds: { flexDirection: 'row', flexWrap: 'wrap', marginRight: -10, marginBottom: -10 },
});
