/*
 * Lets the seller find the client's registration address by free text and suggestions, or read it
 * from a stamp. `useAddressSearch` holds the text, the list and the error, while this component
 * adds the focus, the scan and what follows a choice. A whole chosen address is saved to the sale
 * and the flow goes on. The typed form takes over after a useful scan, or when the seller follows
 * the link that appears beside a failure or an error.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { type FieldHandle, TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { LoadFailure } from '@/components/page/LoadFailure';
import { FieldPlace, FormTitle, LongForm } from '@/components/page/LongForm';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { usePelorinCheckContext } from '@/screens/home-internet/shared/PelorinCheckContext';
import { useSale } from '../model/sellSimClientDataContext';
import { FieldError } from '../shared/document/FieldError';
import { SuggestionList } from '../shared/document/SuggestionList';
import { useDocumentScanner } from '../shared/document/useDocumentScanner';
import { useScanOffer } from '../shared/document/useScanOffer';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';
import { addressOfSuggestion, isStampOfUse, searchTextOf } from './clientAddress';
import { useAddressSearch } from './useAddressSearch';

const SCREEN = 'AutoInputRegistrationScreen';
const STEP = 'Registration_Address_dadata';

/** The client's registration address, found in the directory or read from the stamp. */
export const AutoInputRegistrationScreen = withScreenshotProtection(AutoInputRegistration);

function AutoInputRegistration() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const sale = useSale();
  const { isMnp, track, goOn, open } = useSaleStep('address');
  const { checkAddress } = usePelorinCheckContext();
  const { canScan, scanRegistration, stopScanner } = useDocumentScanner();
  const [known] = useState(() => sale.sellSimClientData().clientAddress);
  // Only fills in the text, nothing is requested yet. With a known address the effect below
  // focuses the field, and `onFocus` then asks for suggestions. The restored text alone is not
  // enough to go on, because `accept` wants a suggestion that was picked.
  const search = useAddressSearch(searchTextOf(known));
  const { query, suggestions, hasFailed, error } = search;

  useScanOffer(
    POPUP_NAMES.SCAN_DOCUMENT_REGISTRATION,
    () => !sale.sellSimClientData().clientAddress,
  );

  // Under the offer of a scan the keyboard would come and go; it waits until that is declined.
  const input = useRef<FieldHandle>(null);
  // Counts the calls for focus; at 0 the effect does nothing. It starts at 0 only where a scan is
  // possible and no address is known, and declining the scan makes it 1. A count changes at each
  // decline, so the effect runs each time, which a flag already set would not bring about.
  const [callsToType, setCallsToType] = useState(canScan && !known ? 0 : 1);
  useEffect(() => {
    if (callsToType > 0) input.current?.focus();
  }, [callsToType]);

  // Shared by the popup and the button at the foot. A useful stamp replaces this screen with the
  // typed form, so that going back does not lead here again. A stamp with only an area and a city
  // has two filled fields, one too few, and the seller stays here with a message.
  const scan = () => {
    track('Scan_Address_popup', 'scan_address_popup');
    scanRegistration((scannedFields) => {
      const form = isMnp ? 'MnpManualInputRegistration' : 'ManualInputRegistration';
      if (isStampOfUse(scannedFields)) return navigation.replace(form, { scannedFields });
      dispatch(
        showErrorMessageAction('Не удалось распознать адрес регистрации. Введи адрес вручную.'),
      );
    });
  };
  const declineScan = () => {
    track('Scan_Address_popup', 'scan_address_popup_manually');
    dispatch(hidePopupAction());
    setCallsToType(callsToType + 1);
  };
  // The keyboard closes only when `search.pick` accepts a whole address. A street without a house
  // just fills the field, and the focus stays for typing on. The same happens at the first tap
  // while several lines are listed and the tapped text differs from the field: it is taken over
  // and searched anew.
  const pick = (index: number) => {
    const suggestion = suggestions[index];
    if (suggestion && search.pick(suggestion)) Keyboard.dismiss();
    else input.current?.focus();
  };
  // Passes no scanned fields, so the typed form starts blank; the text entered here is not carried
  // over.
  const openTypedForm = () => {
    open('ManualInputRegistration', {});
    track(STEP, 'registration_address_dadata_manual');
  };
  // Nothing is saved unless the field still shows the picked address and no message stands against
  // it; otherwise `accept` marks the field. The record and `checkAddress` get the same city and
  // street, since `addressOfSuggestion` adjusts both together. Saving comes before `goOn`, so that
  // the sale has the address when the flow moves.
  const submit = () => {
    const chosen = search.accept();
    if (!chosen) return;
    const { clientAddress, suggestion } = addressOfSuggestion(chosen);
    sale.save({ clientAddress });
    checkAddress(suggestion);
    stopScanner();
    goOn();
    track(STEP, 'registration_address_dadata_continue');
  };

  // The field is multiline so that a long address wraps, but a line break in it becomes a space
  // before the search. An error without a message marks the field and brings the link to the typed
  // form, with no text of its own.
  return (
    <>
      <SaleFrame headerTitle="Адрес регистрации" step="address" testID={SCREEN}>
        <LongForm
          foot={
            <ButtonOneTap onPress={submit} testID={testId(SCREEN, 'Continue')} title="Продолжить" />
          }
        >
          <FormTitle>Введи адрес регистрации, указанный в предъявленном документе</FormTitle>
          <FieldPlace
            field="address"
            keepsInSight={suggestions.length > 0 || hasFailed || Boolean(error)}
          >
            <View>
              <TextInputDynamic
                autoCapitalize="none"
                autoCorrect={false}
                fieldTitle="Населенный пункт, улица, дом, квартира"
                isError={Boolean(error)}
                multiline
                onBlur={search.askIfNoneKnown}
                onChangeText={(text) => search.type(text.replaceAll('\n', ' '))}
                onFocus={search.askIfNoneKnown}
                ref={input}
                scrollEnabled={false}
                submitBehavior="blurAndSubmit"
                testID={testId(SCREEN, 'AddressSuggestions')}
                titleStyle={styles.longTitle}
                value={query}
              />
              <SuggestionList lines={suggestions.map(({ value }) => value)} onPress={pick} />
              {hasFailed && (
                <LoadFailure onRetry={search.askAgain} text="Не удалось загрузить адреса" />
              )}
              {error?.message && <FieldError>{error.message}</FieldError>}
              {(hasFailed || error) && <TypedFormLink onPress={openTypedForm} />}
            </View>
          </FieldPlace>

          {canScan && (
            <ButtonOneTap
              buttonStyle={styles.wide}
              onPress={() => {
                // `scan` reports the same event from both places; the one after it tells a press
                // of this button from one in the popup.
                scan();
                track(STEP, 'registration_address_dadata_scan');
              }}
              testID={testId(SCREEN, 'Scan')}
              title="Распознавание адреса повторно"
              type="secondary"
            />
          )}
        </LongForm>
      </SaleFrame>
      <Popup
        name={POPUP_NAMES.SCAN_DOCUMENT_REGISTRATION}
        testID={testId(SCREEN, 'Popup')}
        twoButtonsMode={{
          mainText:
            'Добавь адрес регистрации клиента, указанный в документе. Распознай автоматически, если адрес напечатан. Введи вручную, если адрес написан от руки.',
          primaryButton: { text: 'Распознать регистрацию', onPress: scan },
          secondaryButton: { text: 'Ввеcти региcтрацию вручную', onPress: declineScan },
        }}
      />
    </>
  );
}

const TypedFormLink = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={styles.link}
    testID={testId(SCREEN, 'ManualInput')}
  >
    <TextStyled style={[style.textTitle, styles.linkText]}>
      Ввести адрес без проверки в справочнике
    </TextStyled>
    <Image source={icons.ChevronRightBlackIcon} />
  </Pressable>
);

/**
 * `linkText` may shrink, so its long line wraps and leaves room for the chevron.
 */
const styles = StyleSheet.create({
  longTitle: { fontSize: 14 },
  wide: { paddingHorizontal: 8 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 48 },
  linkText: { flexShrink: 1 },
});
