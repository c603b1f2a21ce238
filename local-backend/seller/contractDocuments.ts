/*
 * Keeps a fixed list of contract documents, each with a section, a title and an id made from its
 * place in the list. The file store filters that list by section and hands the title of the wanted
 * document to the PDF maker, which draws it anew for each call, so no document content is kept.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

const SALE = 'template_document';
const TRANSFER = 'DOLVENIK_MNP';
const SPECIAL_NUMBER = 'DOLVENIK_BEAUTIFUL_NUMBER';

/** What a client reads before signing, each in its section of the file store. */
const DOCUMENTS = (
  [
    [TRANSFER, 'Заявление о перенесении номера'],
    [SALE, 'Договор об оказании услуг связи'],
    [SALE, 'Условия оказания услуг связи'],
    [SALE, 'Пользовательское соглашение'],
    [SPECIAL_NUMBER, 'Условия использования красивого номера'],
  ] as const
).map(([source, filename], index) => ({
  source,
  filename,
  fileUuid: `d0c00000-0000-4000-8000-00000000000${index}`,
}));

export const contractDocumentsIn = (...sources: string[]) =>
  DOCUMENTS.filter(({ source }) => sources.includes(source));

/**
 * Four documents, in the order of the list above and not of the arguments.
 */
export const transferDocuments = contractDocumentsIn(TRANSFER, SALE);

const TYPE_FACE = join(__dirname, '../../src/assets/fonts/KumraTextSansSHORT-Regular.ttf');

const PAGES = [
  'Это образец документа. Он создан локальным сервером, чтобы можно было попробовать просмотр, и никого ни к чему не обязывает.',
  'В настоящем документе здесь стоят права и обязанности сторон, порядок расчетов и реквизиты оператора.',
];

/** A real PDF of two pages that says what it is; its library is loaded when one is first wanted. */
export async function specimenPdf(title: string) {
  const [{ PDFDocument, PageSizes }, { default: fontkit }] = await Promise.all([
    import('pdf-lib'),
    import('@pdf-lib/fontkit'),
  ]);
  const pdf = await PDFDocument.create();
  // Without fontkit pdf-lib cannot embed a font file, and its built-in fonts have no Cyrillic
  // letters.
  pdf.registerFontkit(fontkit);
  pdf.setTitle(title);
  const font = await pdf.embedFont(new Uint8Array(await readFile(TYPE_FACE)));
  for (const text of PAGES) {
    const page = pdf.addPage(PageSizes.A5);
    const look = { font, x: 36, maxWidth: page.getWidth() - 72 };
    // Heights count from the bottom of the page, which is about 595 points tall. A long title goes
    // down from 500 in steps of 28, so three lines fit before the text at 420.
    page.drawText('ОБРАЗЕЦ', { ...look, y: 540, size: 14, opacity: 0.5 });
    page.drawText(title, { ...look, y: 500, size: 22, lineHeight: 28 });
    page.drawText(text, { ...look, y: 420, size: 15, lineHeight: 22 });
  }
  return Buffer.from(await pdf.save());
}
