/*
 * Runs the document step of a sale, where the client's details are typed or filled in by the
 * scanner. useDocumentStep owns the form and its actions; this screen draws the form, wires the
 * buttons to scan, submit and save, and words its titles by whether the scanner was used. It also
 * offers a scan in a popup, leads to the list of document kinds and keeps track of the date for
 * which the calendar was opened. The offer and the delayed opening of the list live in refs, as
 * changing them needs no redraw.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { useFormPart } from '@/components/fields/formState';
import { FieldPlace, LongForm } from '@/components/page/LongForm';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { ScanDocumentHintPopup } from '../popups/ScanDocumentHintPopup';
import type { DateName } from '../shared/document/DateFields';
import { CANNOT_SCAN } from '../shared/document/useDocumentScanner';
import { useScanOffer } from '../shared/document/useScanOffer';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';
import { DocumentFields } from './DocumentFields';
import { DocumentSelection } from './DocumentSelection';
import { FORM, FormCalendar } from './FormFields';
import { useDocumentStep } from './useDocumentStep';

/** The row is seen pressed before the list comes. */
const PAUSE = 100;

/** The client's identity document, recognised or typed. */
export const PassportInputScreen = withScreenshotProtection(function PassportInputScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const { isMnp, track, open } = useSaleStep('document');
  const { form, typeId, change, scrollTo, canScan, scan, submit, save } = useDocumentStep();
  const isScannerUsed = useFormPart(form, (held) => held.isScannerUsed);
  // The calendar is always mounted and needs some date to stand on; the birth date serves until a
  // field asks for its own.
  const [activeDate, setActiveDate] = useState<DateName>('birthdate');

  // Once only; in a number transfer the step before has made the offer.
  const isOffered = useRef(isMnp);
  useScanOffer(POPUP_NAMES.SCAN_DOCUMENT, () => {
    // The first question uses up the offer whatever the answer, so a document already scanned
    // brings no popup later either.
    const isDue = !isOffered.current && !isScannerUsed;
    isOffered.current = true;
    return isDue;
  });

  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving within the pause cancels the timer; otherwise the list would open over whatever screen
  // came next.
  useEffect(() => () => clearTimeout(opening.current), []);
  const chooseKind = () => {
    // A seller who goes to choose the kind has begun by hand, so the scan is not offered on the
    // way back.
    isOffered.current = true;
    change({ type: 'kindListOpened' });
    // A second tap within the pause replaces the first, and the list is opened once.
    clearTimeout(opening.current);
    opening.current = setTimeout(
      () => open('SelectDocumentType', { documentTypeId: typeId }),
      PAUSE,
    );
  };

  // The calendar and the popup are siblings of the frame, outside the scrolled form.
  return (
    <>
      <SaleFrame
        backButton
        backButtonAction={() => {
          // Must come before goBack, so that what has been entered is kept before the screen is
          // left. Unlike the Continue button, this path does not submit.
          save();
          navigation.goBack();
        }}
        disableTouchable
        headerTitle="Данные документа"
        mainTitle={isScannerUsed ? 'Проверь данные документа' : 'Введи данные документа'}
        step="document"
        testID={FORM}
      >
        <LongForm
          notice={canScan ? undefined : CANNOT_SCAN}
          scrollTo={scrollTo}
          testID={testId(FORM, 'SellSIMScrollView')}
        >
          <FieldPlace field="top">
            {isScannerUsed && (
              <TextStyled style={styles.advice}>Исправь, если он распознан некорректно.</TextStyled>
            )}
            <DocumentSelection
              documentTypeId={typeId}
              onDocumentTypePress={chooseKind}
              testID={testId(FORM, 'DocumentSelection')}
            />
          </FieldPlace>
          <SeparatorLine />
          <DocumentFields change={change} form={form} onCalendar={setActiveDate} />
          <View style={styles.buttons}>
            <ButtonOneTap onPress={submit} testID={testId(FORM, 'Continue')} title="Продолжить" />
            {canScan && (
              <ButtonOneTap
                onPress={() => {
                  scan();
                  // Reads the flag as it was when the button was drawn, so the first scan is not
                  // counted as a repeated one even though scan() has just been called.
                  if (isScannerUsed) track('Client_Document', 'client_docs_scan_again');
                }}
                testID={testId(FORM, 'Scan')}
                title={isScannerUsed ? 'Распознать повторно' : 'Распознать документ'}
                type="secondary"
              />
            )}
          </View>
        </LongForm>
      </SaleFrame>
      <FormCalendar change={change} field={activeDate} form={form} />
      {!isMnp && (
        <Popup accessibilityLabel="Распознавание документа" name={POPUP_NAMES.SCAN_DOCUMENT}>
          <ScanDocumentHintPopup
            onManualInputButtonPress={() => {
              // Entering by hand only closes the popup: the form is already on the page beneath
              // it.
              dispatch(hidePopupAction());
              track('Client_Document', 'scan_docs_manually');
            }}
            onStartScanButtonPress={scan}
            testID={testId(FORM, 'ScanDocumentHintPopup')}
          />
        </Popup>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  advice: { color: colors.gray },
  buttons: { marginTop: 8 },
});
