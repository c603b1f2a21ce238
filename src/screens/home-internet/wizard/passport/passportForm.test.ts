/*
 * Feeds made-up reader results through recognition and the form's mapping, to show what a scan
 * overwrites and what it leaves.
 */
import { recognisedDocumentOf } from '@/screens/sale/model/readerResults';
import { changeByScan, documentChangeOf, personChangeOf } from './passportForm';

const scanOf = (dType: number, values: Record<number, string>) =>
  changeByScan(
    recognisedDocumentOf({
      documentType: [{ dType }],
      textResult: {
        fields: Object.entries(values).map(([type, value]) => ({
          fieldType: Number(type),
          lcid: 0,
          value,
        })),
      },
    }),
  );

test('what a scan lacks leaves the typed texts, and empties all else in the order', () => {
  // The digit is filtered out of the surname. The number has nine digits instead of ten, so series
  // and number both become empty.
  const change = scanOf(222, { 8: 'ИВАНОВ1', 2: '45 10 12345' });
  // Strict equality matters: a key with undefined empties the order's field, while an absent one,
  // like FirstName, leaves it alone.
  expect(personChangeOf(change)).toStrictEqual({
    LastName: 'ИВАНОВ',
    IsCitizen: true,
    Sex: undefined,
    Birthday: undefined,
  });
  expect(documentChangeOf(change)).toStrictEqual({
    DocumentTypeId: 1,
    Series: '',
    Number: '',
    UnitCode: '',
    IssueDate: undefined,
  });
});

test('a document in Latin letters leaves no name of the earlier one', () => {
  expect(scanOf(15, { 8: 'SMITH' })).toMatchObject({
    secondName: '',
    firstName: '',
    birthplace: '',
  });
});
