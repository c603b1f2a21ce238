/*
 * Asks the back end whether the client may buy the given number of cards, and reports how a scan
 * differs from the values being sold. A failed request never rejects here: the first function
 * turns it into a text to show, the second into a log line. The caller therefore needs no catch,
 * and an undefined refusal is its only sign to go on.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { getLocation } from '@/api/device/location';
import { refusalText, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { log } from '@/platform/log';
import { getDocumentType } from '../model/documentTypes';
import type { RecognisedDocument } from '../model/readerResults';
import { documentNumberOf, type PersonalDataValues } from './documentValues';

/** Why this client may not buy so many cards; nothing when the sale may go on. */
export async function refusalOfSale(values: PersonalDataValues, simCardCount: number) {
  try {
    const answer = await apiCatalogue.simcard.checkSalesAvailable({
      name: values.firstName,
      surname: values.secondName,
      documentNumber: documentNumberOf(values),
      simCardCount,
    });
    // An empty resultInfo also falls back, because the caller takes any falsy answer as leave to
    // sell.
    return answer.resultType === 'OK' ? undefined : answer.resultInfo || SOMETHING_WENT_WRONG;
  } catch (failure) {
    return refusalText(failure);
  }
}

const row = (fieldName: string, read: string | undefined, savedString: string) => ({
  fieldName,
  readString: read ?? null,
  savedString,
});

/** Tells how the seller changed what was recognised. The sale doesn't depend on it. */
export async function reportCorrections(values: PersonalDataValues, read: RecognisedDocument) {
  // The location is awaited inside the try, so failing to get it costs the report and not the
  // sale.
  try {
    await apiCatalogue.simcard.checkRegulaFields({
      documentType: getDocumentType(values.typeId),
      geolocation: await getLocation(),
      typeAndFields: [
        row('Имя', read.firstName, values.firstName),
        row('Фамилия', read.secondName, values.secondName),
        row('Отчество', read.middleName, values.middleName),
        row('Серия и номер документа', read.number, documentNumberOf(values)),
      ],
    });
  } catch {
    log.warn('The corrections of a scan are not reported');
  }
}
