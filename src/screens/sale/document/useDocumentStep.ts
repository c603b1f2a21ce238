/*
 * Runs the document step: it starts the form from the sale's record, feeds it typing, scans and
 * route parameters, and writes it back. Submitting checks a snapshot of the form, and only a form
 * without faults is saved, cleared with the back end and followed by the next step. Waiting for an
 * answer can outlast the sale, so that is tested before anything is shown or opened.
 */
import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useLatestOnly } from '@/api/latestOnly';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { useFormPart, useFormState } from '@/components/fields/formState';
import { log } from '@/platform/log';
import { Documents } from '../model/documents';
import { getVisibleFieldsForDocumentType, kindOf, RFCitizenship } from '../model/documentTypes';
import type { RecognisedDocument } from '../model/readerResults';
import { useSale } from '../model/sellSimClientDataContext';
import { signedCardsOf } from '../model/signedCards';
import { useDocumentScanner } from '../shared/document/useDocumentScanner';
import { useSaleStep } from '../useSaleStep';
import { checkFields } from './checkFields';
import { refusalOfSale, reportCorrections } from './clearance';
import { documentFormReducer, type FormEvent, formOf, pickMethodOf } from './documentForm';
import { partsOf, valuesOf } from './documentValues';

const DATES = [
  'birthdate',
  'documentDate',
  'documentExpireDate',
  'migrationCardDateStart',
  'migrationCardDateEnd',
] as const;

const showBanner = (text: string) => store.dispatch(showErrorMessageAction(text));

/** The form of the client's document, its scan, and its way into the sale's record. */
export function useDocumentStep() {
  const sale = useSale();
  const { track, goOn } = useSaleStep('document');
  const { params } = useRoute();
  const { documentTypeId, isStartScannerImmideately } = useSellerParams<'PassportInput'>();
  const isFocused = useIsFocused();
  const scanner = useDocumentScanner();
  // Tells whether a country lookup still belongs to the latest scan.
  const nationalities = useLatestOnly();
  const form = useFormState(() =>
    formOf(valuesOf(sale.sellSimClientData(), kindOf(documentTypeId).id)),
  );
  // The reducer gets the form held at that moment, so late answers don't overwrite newer edits.
  const change = (event: FormEvent) => form.set((held) => documentFormReducer(held, event));
  const typeId = useFormPart(form, (held) => held.typeId);
  // An object and not a bare name, so that refusing the same field twice still counts as a change
  // and scrolls again.
  const [scrollTo, setScrollTo] = useState<{ field: string }>();

  // The list of kinds comes back with new parameters, also when they name the same kind as before.
  const takenParams = useRef(params);
  const takeKind = useEffectEvent(() => {
    change({ type: 'kindChosen', typeId: kindOf(documentTypeId).id });
  });
  useLayoutEffect(() => {
    // On the first run both are the same object, and the form already has its kind from formOf.
    if (params !== takenParams.current) takeKind();
    takenParams.current = params;
  }, [params]);

  // The form has no email of its own, so the recorded one is carried over.
  const parts = () => partsOf(form.get(), sale.sellSimClientData().clientInfo?.email);
  const write = useEffectEvent(() => sale.add(parts()));
  // Not at every key. The progress bar needs the kind at once; the rest is of use once the step is left.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind is written at once
  useEffect(() => {
    if (!isFocused) return;
    write();
    // Writes the latest values when the screen loses focus or unmounts, and just before another
    // kind is written.
    return () => void write();
  }, [isFocused, typeId]);

  const fill = (document: RecognisedDocument) => {
    change({ type: 'recognised', document });
    setScrollTo({ field: 'top' });
    // Begun even for a document without a nationality code, so that an answer still pending from
    // an earlier scan can't fill in its country.
    const counts = nationalities.begin();
    if (!document.nationalityCode) return;
    apiCatalogue.simcard.getCodeCitizenship(document.nationalityCode).then(
      ({ russianCountryName: name }) =>
        name && counts() && change({ type: 'countryRecognised', name }),
      () => log.warn('The country of a document is not known'),
    );
  };
  const scan = () =>
    scanner.scanDocument(fill, () => {
      change({ type: 'scanStarted' });
      track('Client_Document', 'scan_docs_start');
    });
  const begin = useEffectEvent(() => isStartScannerImmideately && scan());
  // Runs on mount only: the route may ask for the scanner at once, but not again at later renders.
  useEffect(() => void begin(), []);

  const clear = async () => {
    // Taken before the first wait, so the request and the report describe the form as it was
    // submitted.
    const held = form.get();
    await sale.save(parts());
    scanner.stopScanner();
    // Counted after the save, from the record as it then stands.
    const cards = signedCardsOf(sale.sellSimClientData(), store.getState().orders.scannedSIMcards);
    const refusal = await refusalOfSale(held, cards.length);
    if (!sale.isRunning()) return;
    if (refusal) return showBanner(refusal);
    // A failed report is only logged, so goOn is still reached.
    if (held.recognised) await reportCorrections(held, held.recognised);
    goOn();
  };

  const submit = () => {
    Keyboard.dismiss();
    track('Client_Document', 'client_docs_continue');
    const held = form.get();
    const errorFields = checkFields(held);
    // The faults come from the top of the form down, so the first is the one to scroll to.
    const [field] = errorFields;
    change({ type: 'checked', errorFields });
    setScrollTo(field && { field });
    // Comes before the return for faults, so the seller learns that this sale is ruled out even
    // while other fields are wrong.
    if (held.typeId === Documents.foreignCitizenPassport && held.citizenship === RFCitizenship) {
      return showBanner('Продажа для заграничного паспорта РФ запрещена');
    }
    if (field) return;
    const shown = getVisibleFieldsForDocumentType(held.typeId);
    // Left out are empty dates and those typed for a kind that doesn't show them.
    for (const date of DATES.filter((name) => shown.includes(name) && held[name])) {
      track('Client_Document', 'pick_data_method', pickMethodOf(held, date));
    }
    underLoader(clear);
  };

  return {
    form,
    typeId,
    change,
    scrollTo,
    canScan: scanner.canScan,
    scan,
    submit,
    // Saves without any check, so an unfinished form is kept as well.
    save: () => sale.save(parts()),
  };
}
