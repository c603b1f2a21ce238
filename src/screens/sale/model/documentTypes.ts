import { Documents } from './documents';

/** The citizenship of every holder of a Russian passport. */
export const RFCitizenship = 'Российская Федерация';

/** Digits of the code of the department that issued a Russian passport. */
export const DEPARTMENT_CODE_LENGTH = 6;

/** The document reader's own numbers for each kind; three kinds it doesn't know. */
const documentsRegula: Partial<Record<Documents, number[]>> = {
  [Documents.passportFR]: [222],
  [Documents.foreignCitizenPassport]: [11, 13, 172],
  [Documents.identityCardRF2P]: [179],
  [Documents.foreignSeafarerDocument]: [15],
  [Documents.identityCardOfTheRussianSeaman]: [15],
  [Documents.foreignCitizenReturnCertificate]: [189],
  [Documents.alienIdentityCard]: [11, 12, 188],
  [Documents.residencePermitRF]: [224],
  [Documents.temporaryResidencePermitRF]: [94, 95, 96],
  [Documents.refugeeID]: [146],
};

const kind = (id: Documents, name: string) => ({ id, regulaId: documentsRegula[id] ?? [], name });

/** In the order in which the seller sees them, and in which the reader's numbers are looked for. */
export const documentTypes = [
  kind(Documents.passportFR, 'Паспорт гражданина РФ'),
  kind(Documents.foreignCitizenPassport, 'Паспорт иностранного гражданина'),
  kind(Documents.identityCardRF2P, 'Временное удостоверение личности гражданина РФ форма № 2-П'),
  kind(Documents.identityCardOfAnOfficerRF, 'Удостоверение личности офицера РФ'),
  kind(Documents.militaryIDRF, 'Военный билет РФ'),
  kind(Documents.foreignSeafarerDocument, 'Документ иностранного моряка'),
  kind(Documents.identityCardOfTheRussianSeaman, 'Удостоверение личности моряка РФ'),
  kind(
    Documents.foreignCitizenReturnCertificate,
    'Свидетельство на возвращение иностранного гражданина',
  ),
  kind(Documents.alienIdentityCard, 'Удостоверение личности иностранца'),
  kind(Documents.temporaryAsylumCertificate, 'Свидетельство о предоставлении временного убежища'),
  kind(Documents.residencePermitRF, 'Вид на жительство в РФ'),
  kind(Documents.temporaryResidencePermitRF, 'Разрешение на временное проживание в РФ'),
  kind(Documents.refugeeID, 'Удостоверение беженца'),
] as const;

/** What is no kind counts as the Russian passport. */
export const kindOf = (id: number | undefined) =>
  documentTypes.find((row) => row.id === id) ?? documentTypes[0];

export const getDocumentType = (id: number) => kindOf(id).name;

/** Written in Cyrillic only; the Russian seaman's card is not. */
export const isRFDocumentType = (id: Documents) =>
  [
    Documents.passportFR,
    Documents.identityCardRF2P,
    Documents.identityCardOfAnOfficerRF,
    Documents.militaryIDRF,
  ].includes(id);

/** Written in Latin letters only. */
export const isAlientDocumentType = (id: Documents) => id === Documents.foreignSeafarerDocument;

/** The fields of the form, in the order in which their faults are attended to. */
export const FieldNames = [
  'secondName',
  'firstName',
  'middleName',
  'sex',
  'birthdate',
  'birthplace',
  'citizenship',
  'documentNumber',
  'documentIssuedFromCode',
  'documentIssuedFrom',
  'documentDate',
  'documentExpireDate',
  'migrationCardNumber',
  'migrationCardDateStart',
  'migrationCardDateEnd',
] as const;

export type FieldName = (typeof FieldNames)[number];

const OF_FOREIGNERS: FieldName[] = [
  'documentExpireDate',
  'migrationCardNumber',
  'migrationCardDateStart',
  'migrationCardDateEnd',
];

const excludedFieldsByDocumentType: Partial<Record<Documents, FieldName[]>> = {
  [Documents.passportFR]: OF_FOREIGNERS,
  [Documents.identityCardRF2P]: ['sex', 'documentIssuedFromCode', ...OF_FOREIGNERS],
  [Documents.identityCardOfAnOfficerRF]: ['sex', 'documentIssuedFromCode', ...OF_FOREIGNERS],
  [Documents.militaryIDRF]: ['sex', 'citizenship', 'documentIssuedFromCode', ...OF_FOREIGNERS],
  [Documents.identityCardOfTheRussianSeaman]: ['documentIssuedFromCode', ...OF_FOREIGNERS],
  [Documents.refugeeID]: ['birthplace', 'documentIssuedFromCode'],
};

export function getVisibleFieldsForDocumentType(id: Documents) {
  const excluded = excludedFieldsByDocumentType[id] ?? ['documentIssuedFromCode'];
  return FieldNames.filter((name) => !excluded.includes(name));
}

export const hasSeries = (id: Documents) => id !== Documents.identityCardRF2P;

/** A foreign passport may be numbered in any way. */
const FREE_TEXT = 255;

export function getMaskForPDNumbers(id: Documents) {
  switch (id) {
    case Documents.foreignCitizenPassport:
      return undefined;
    case Documents.identityCardRF2P:
      return '[000000000000]';
    case Documents.identityCardOfAnOfficerRF:
    case Documents.militaryIDRF:
    case Documents.identityCardOfTheRussianSeaman:
      return '[0000000]';
    default:
      return '[000000]';
  }
}

export function getMaxLengthForSeries(id: Documents) {
  switch (id) {
    case Documents.foreignCitizenPassport:
      return FREE_TEXT;
    case Documents.identityCardOfAnOfficerRF:
    case Documents.militaryIDRF:
      return 2;
    case Documents.identityCardOfTheRussianSeaman:
      return 3;
    default:
      return 4;
  }
}

export const getMaxLengthForNumber = (id: Documents) =>
  id === Documents.foreignCitizenPassport ? FREE_TEXT : undefined;

/** The kind of what the reader saw. Where two kinds share a number, its English name decides. */
export function findDocIdAfterScan(results: {
  documentType?: { dType?: number; name?: string }[];
}) {
  const { dType, name = '' } = results.documentType?.[0] ?? {};
  const { id } = kindOf(documentTypes.find((row) => row.regulaId.some((one) => one === dType))?.id);
  if (id === Documents.foreignSeafarerDocument && name.includes('Russian')) {
    return Documents.identityCardOfTheRussianSeaman;
  }
  if (id === Documents.foreignCitizenPassport && !name.includes('Passport')) {
    return Documents.alienIdentityCard;
  }
  return id;
}
