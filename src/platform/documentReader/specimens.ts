/*
 * Holds made-up documents and turns the one of a scenario into a dialog for the page and into the
 * result of a recognition. `offerSpecimen` resolves once its dialog has closed, and
 * `resultsOfSpecimen` builds the result separately, so a caller has to pass both the same
 * scenario. Both read one table, which keeps what is shown in line with what is reported.
 */
import { element } from '../shared/pageSheet';

/**
 * A field without a caption stays out of the dialog but still reaches the results.
 */
type Field = [fieldType: number, value: string, caption?: string];

const RUSSIAN = 1049;

/** Made up, and made to look so: they play the documents that a browser can't read. */
const SPECIMENS = {
  FullProcess: {
    title: 'Паспорт',
    documentType: [{ dType: 222, name: 'Russian Federation - Passport (specimen)' }],
    fields: [
      [8, 'ОБРАЗЦОВА', 'Фамилия'],
      [9, 'ПРОБА', 'Имя'],
      [129, 'ТЕСТОВНА', 'Отчество'],
      [12, 'F'],
      [5, '01.02.1990', 'Дата рождения'],
      [6, 'ГОР.\nПРИМЕРНЫЙ', 'Место рождения'],
      [26, 'RUS'],
      [56, '0000', 'Серия'],
      [165, '123456', 'Номер'],
      [2, '0000123456'],
      [24, 'ОТДЕЛОМ ОБРАЗЦОВ\nГОР. ПРИМЕРНОГО', 'Кем выдан'],
      [4, '03.04.2015', 'Дата выдачи'],
      [73, '000-000', 'Код подразделения'],
    ] satisfies Field[],
  },
  RusStamp: {
    title: 'Штамп о регистрации',
    documentType: [],
    fields: [
      [64, 'ОБРАЗЦОВАЯ ОБЛ.', 'Регион'],
      [77, 'Г. ПРИМЕРНЫЙ', 'Пункт'],
      [76, 'УЛ. ПРОБНАЯ', 'Улица'],
      [67, '1', 'Дом'],
      [66, '2', 'Корпус'],
      [68, '3', 'Квартира'],
    ] satisfies Field[],
  },
};

export type Scenario = keyof typeof SPECIMENS;

/** What the reader would make of the specimen; a stamp is Russian down to its digits. */
export function resultsOfSpecimen(scenario: Scenario) {
  const { documentType, fields } = SPECIMENS[scenario];
  // One capital Cyrillic letter is enough to mark a value as Russian: 'ПРОБА' gets 1049 and
  // '01.02.1990' gets 0. In a stamp even the house number '1' gets 1049.
  const lcidOf = (value: string) => (scenario === 'RusStamp' || /[А-Я]/.test(value) ? RUSSIAN : 0);
  return {
    documentType,
    textResult: {
      fields: fields.map(([fieldType, value]) => ({ fieldType, lcid: lcidOf(value), value })),
    },
  };
}

/**
 * `display: flex` is tied to `[open]`, since without that it would override the browser's own rule
 * that hides a closed dialog.
 */
const STYLE = `
  .specimen {
    box-sizing: border-box; width: 100%; height: 100%; max-width: 480px; max-height: none;
    padding: 24px; border: 0; font: 15px system-ui, sans-serif; color: #fff; background: #1f2229;
  }
  .specimen[open] { display: flex; flex-direction: column; gap: 12px; text-align: center }
  .specimen section {
    margin: auto 0; padding: 16px 20px; border: 3px dashed #3fcbff; border-radius: 20px;
    font-size: 13px; color: #1f2229; background: #fff8e8; text-align: left;
  }
  .specimen h2 { margin: 0 0 8px; font-size: 18px; color: #ff455c; letter-spacing: 1px }
  .specimen p { margin: 4px 0 }
  .specimen button {
    flex: none; min-height: 48px; border: 0; border-radius: 24px; font: inherit; font-weight: 600;
    cursor: pointer;
  }
  .specimen button + button { color: inherit; background: none }
`;

/** Shows the specimen in the scanner's place; answers whether it was to be recognised. */
export const offerSpecimen = (scenario: Scenario) =>
  new Promise<boolean>((resolve) => {
    const { title, fields } = SPECIMENS[scenario];
    const lines = fields.flatMap(([, value, caption]: Field) =>
      caption ? element('p', { textContent: `${caption}: ${value}` }) : [],
    );
    // `scanner` is assigned only further down; that works because the handler reads it on a click,
    // not while the button is made.
    const button = (textContent: string, choice: string) =>
      element('button', { type: 'button', textContent, onclick: () => scanner.close(choice) });
    const scanner: HTMLDialogElement = element(
      'dialog',
      { className: 'specimen', ariaLabel: 'Сканер документов' },
      element('style', { textContent: STYLE }),
      element('p', { textContent: 'Браузер не распознает документы. Попробуй на образце.' }),
      element('section', {}, element('h2', { textContent: `ОБРАЗЕЦ · ${title}` }), ...lines),
      button('Распознать образец', 'read'),
      button('Закрыть сканер', ''),
    );
    // Escape closes the dialog too, without choosing 'read', so it resolves to false like the
    // closing button.
    scanner.addEventListener('close', () => {
      // Each offer builds a dialog of its own, so a closed one must leave the page, and its style
      // element goes with it.
      scanner.remove();
      resolve(scanner.returnValue === 'read');
    });
    // `showModal` throws for a dialog that is not in the document, so appending comes first.
    document.body.append(scanner);
    scanner.showModal();
  });
