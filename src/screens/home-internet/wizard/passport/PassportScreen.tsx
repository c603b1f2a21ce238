/*
 * Connects the passport form with the order store, the document scanner and the wizard's
 * navigation. Typing and scanning both pass through one writer, which updates the form first and
 * then the person and document of the order. Around it, the screen tracks why department hints are
 * wanted and whether the offer to scan is still due. Leaving saves a draft and moves on without
 * waiting for it.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { useFormState } from '@/components/fields/formState';
import { useDocumentScanner } from '@/screens/sale/shared/document/useDocumentScanner';
import { useScanOffer } from '@/screens/sale/shared/document/useScanOffer';
import { usePelorinContext } from '../../store/PelorinContext';
import { stepAfterPassport } from '../number/subscriberChecks';
import { saveDraft } from '../order';
import { useWizardNavigation, useWizardParams } from '../routes';
import { PassportScreenComponent } from './PassportScreenComponent';
import {
  changeByScan,
  documentChangeOf,
  type FilledPassport,
  formOf,
  type PassportForm,
  personChangeOf,
} from './passportForm';

/** The client's passport, typed or recognised. Nothing of it is required. */
function Passport() {
  const navigation = useWizardNavigation();
  const { isTariffOk } = useWizardParams<'PelorinPassport'>();
  const dispatch = useAppDispatch();
  const order = usePelorinContext();
  const scanner = useDocumentScanner();
  // The form also holds what is only half typed, which the order does not.
  const form = useFormState<FilledPassport>(() => formOf(order.getState().orderState));
  const [isScannerUsed, setScannerUsed] = useState(false);
  const [timesRead, setTimesRead] = useState(0);

  // A ref, because asking must use up the offer at once: the first call gets true, later ones
  // false.
  const isOfferDue = useRef(true);
  useScanOffer(POPUP_NAMES.PELORIN_SCAN_DOCUMENT, () => {
    const isDue = isOfferDue.current;
    isOfferDue.current = false;
    return isDue;
  });

  const write = (change: Partial<PassportForm>) => {
    form.set((earlier) => ({ ...earlier, ...change }));
    const ofDocument = documentChangeOf(change);
    order.changeMainFormState(personChangeOf(change));
    // A change of a name alone yields no document fields, and the document is then left untouched.
    if (Object.keys(ofDocument).length > 0) order.changePersonalForm(ofDocument);
  };

  const setWantsHints = (wantsHints: FilledPassport['wantsHints']) =>
    form.set((earlier) => ({ ...earlier, wantsHints }));

  const edit = (change: Partial<PassportForm>) => {
    write(change);
    const { wantsHints } = form.get();
    if ('documentIssuedFromCode' in change) setWantsHints('for a typed code');
    // Once the issuer is edited by hand or picked, a scanned code stops asking for hints;
    // otherwise clearing the issuer would bring them back.
    if ('documentIssuedFrom' in change && wantsHints === 'for a scanned code') {
      setWantsHints(undefined);
    }
  };

  const scan = () =>
    scanner.scanDocument(
      (scanned) => {
        // Goes through write, not edit, so a scanned code is not taken for a typed one.
        write(changeByScan(scanned));
        setTimesRead((times) => times + 1);
        // An earlier reason stays, so hints for a typed code outlive a scan.
        setWantsHints(form.get().wantsHints ?? 'for a scanned code');
      },
      () => setScannerUsed(true),
    );

  const goOn = () => {
    // Also reached by skipping the scan popup. The offer is withdrawn first, so that it cannot
    // come up after the screen has been left.
    isOfferDue.current = false;
    dispatch(hidePopupAction());
    Keyboard.dismiss();
    scanner.stopScanner();
    saveDraft(order);
    navigation.navigate(stepAfterPassport(isTariffOk));
  };

  return (
    <PassportScreenComponent
      form={form}
      isRegulaDownloaded={scanner.canScan}
      isScannerUsed={isScannerUsed}
      onChange={edit}
      onContinue={goOn}
      onManualInput={() => dispatch(hidePopupAction())}
      onScan={scan}
      timesRead={timesRead}
    />
  );
}

export const PassportScreen = withScreenshotProtection(Passport);
