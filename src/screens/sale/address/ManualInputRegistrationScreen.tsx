/*
 * Takes the client's registration address in separate fields, which start blank or from a scanned
 * stamp. One form state holds all the values, and each field reads its own part and writes back a
 * copy with that part changed. Submitting looks for gaps first and then at the index; a refusal
 * shows a message and names the field to scroll to. An address that passes goes to the sale
 * without a directory entry behind it, and the flow goes on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { type FormState, useFormPart, useFormState } from '@/components/fields/formState';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FieldPlace, LongForm } from '@/components/page/LongForm';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { usePelorinCheckContext } from '@/screens/home-internet/shared/PelorinCheckContext';
import { useSale } from '../model/sellSimClientDataContext';
import { useDocumentScanner } from '../shared/document/useDocumentScanner';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';
import { addressOfTyped, type TypedAddress, typedAddressOf } from './clientAddress';

const SCREEN = 'ManualInputRegistrationScreen';
const STEP = 'Registration_Address_manual';
const INDEX_LENGTH = 6;

type Name = keyof TypedAddress;

/**
 * The order here is the order on the screen. `as const` keeps the names literal, so that each can
 * serve as a key of `TypedAddress`.
 */
const FIELDS = [
  { name: 'zipCode', title: 'Индекс', event: 'fill_index' },
  { name: 'region', title: 'Регион', event: 'fill_region' },
  { name: 'city', title: 'Населенный пункт', event: 'fill_city' },
  { name: 'street', title: 'Улица', event: 'fill_street' },
  { name: 'house', title: 'Дом', event: 'fill_house' },
  // The analytics have these two the other way round.
  { name: 'building', title: 'Строение', event: 'fill_frame' },
  { name: 'frame', title: 'Корпус', event: 'fill_building' },
  { name: 'flat', title: 'Квартира', event: 'fill_flat' },
] as const;

/**
 * The order decides which gap is reported: with the city and the house both empty, `find` stops at
 * the city, the upper one on the screen. Keep it in step with `FIELDS`.
 */
const REQUIRED: Name[] = ['region', 'city', 'street', 'house'];

/**
 * An empty index passes, because the field is optional: "12345" is wrong, "123456" and "" are not.
 * Longer input is held back by `maxLength` in the field.
 */
const isIndexWrong = ({ zipCode }: Pick<TypedAddress, 'zipCode'>) =>
  zipCode !== '' && zipCode.length < INDEX_LENGTH;

/** The client's registration address field by field, without the directory. */
export const ManualInputRegistrationScreen = withScreenshotProtection(ManualInputRegistration);

function ManualInputRegistration() {
  const dispatch = useAppDispatch();
  const sale = useSale();
  const { track, goOn } = useSaleStep('address');
  const { dropCheck } = usePelorinCheckContext();
  const { canScan, scanRegistration, stopScanner } = useDocumentScanner();
  const { scannedFields } = useSellerParams<'ManualInputRegistration'>();
  // Without scanned fields every value is an empty string. A stamp gives its `area` to the region
  // and its `building` to `frame`; the index starts empty either way.
  const form = useFormState(() => typedAddressOf(scannedFields));
  // An object and not the bare name: refusing the same field twice gives a new object, so
  // `LongForm` gets a changed `scrollTo` again. It is not reset, which keeps the marks on after
  // the first refusal.
  const [refused, setRefused] = useState<{ field: Name }>();

  const refuse = (field: Name, text: string) => {
    setRefused({ field });
    dispatch(showErrorMessageAction(text));
  };
  // The values are read at the press. Gaps go before the index: with no house and the index "123"
  // the seller is told of the required fields first.
  const submit = () => {
    const address = form.get();
    const missing = REQUIRED.find((name) => !address[name]);
    if (missing) return refuse(missing, 'Необходимо заполнить обязательные поля');
    if (isIndexWrong(address)) return refuse('zipCode', 'Индекс должен содержать 6 цифр');
    // The client, who gets the phone next, has not forgotten anything.
    dispatch(hideErrorMessageAction());
    // `addressOfTyped` sets `kladrId` to null, as no directory entry stands behind typed text. For
    // the same reason there is no suggestion to hand to `checkAddress`, and `dropCheck` is called
    // instead.
    sale.save({ clientAddress: addressOfTyped(address) });
    dropCheck();
    stopScanner();
    goOn();
    track(STEP, 'registration_address_manual_continue');
  };
  // The stamp replaces the whole form and does not just fill its gaps: fields that it lacks become
  // empty, an index typed before among them.
  const scan = () => {
    scanRegistration((stamp) => form.set(() => typedAddressOf(stamp)));
    track(STEP, 'registration_address_manual_scan');
  };

  return (
    <SaleFrame
      disableTouchable
      headerTitle="Адрес регистрации"
      mainTitle="Уточни у клиента адрес регистрации"
      step="address"
      testID={SCREEN}
    >
      <LongForm scrollTo={refused}>
        {FIELDS.map((field) => (
          <AddressField
            field={field}
            form={form}
            isRefused={refused !== undefined}
            key={field.name}
          />
        ))}
        <View style={styles.buttons}>
          <ButtonOneTap onPress={submit} testID={testId(SCREEN, 'Continue')} title="Продолжить" />
          {canScan && (
            <ButtonOneTap
              onPress={scan}
              testID={testId(SCREEN, 'Scan')}
              title="Распознавание адреса"
              type="secondary"
            />
          )}
        </View>
      </LongForm>
    </SaleFrame>
  );
}

interface AddressFieldProps {
  field: (typeof FIELDS)[number];
  form: FormState<TypedAddress>;
  /** From the first refusal on whatever is missing is marked. */
  isRefused: boolean;
}

function AddressField({ field: { name, title, event }, form, isRefused }: AddressFieldProps) {
  const { track } = useSaleStep('address');
  const value = useFormPart(form, (address) => address[name]);
  const isIndex = name === 'zipCode';
  const isMissing = isRefused && REQUIRED.includes(name) && !value;
  // The index is marked while it is partly typed, without waiting for a refusal: "1" is marked, ""
  // is not. A required field is marked only after a refusal, and the mark goes with the first
  // character typed.
  const isError = isIndex ? isIndexWrong({ zipCode: value }) : isMissing;
  return (
    <FieldPlace field={name}>
      <TextInputDynamic
        {...(isIndex && { maxLength: INDEX_LENGTH, regexFormat: /\d/ })}
        autoCorrect={false}
        fieldTitle={title}
        isError={isError}
        keyboardType={isIndex || name === 'flat' ? 'number-pad' : 'default'}
        onChangeText={(text) => form.set((address) => ({ ...address, [name]: text }))}
        onFocus={() => track(STEP, event)}
        testID={testId(SCREEN, name)}
        value={value}
      />
      {name === 'street' && isError && (
        <TextStyled style={styles.hint}>
          Если в адресе нет улицы, перенеси сюда последнюю часть населенного пункта.
        </TextStyled>
      )}
    </FieldPlace>
  );
}

const styles = StyleSheet.create({
  buttons: { marginTop: 8 },
  hint: { marginTop: -10, fontSize: 13, color: colors.gray },
});
