/*
 * Decides which lines a task shows, and in what order, by its kind. The tables hold no values,
 * only labels and the rules that read a value from the task when it is drawn. Requests to the IT
 * support are split further by their own mnemonic, in a separate map, and whatever has no block of
 * its own gets the default one.
 */
import { settings } from '@/app/config/settings';
import type { DealerTask } from '../../model/tasks';
import { getFirsLineSupportDescription } from '../titles';
import { description, field, type Line, phone, present, yesOrNo } from './fieldLines';
import { itSupportBlocks } from './itSupportBlocks';

const REASON = 'Причина обращения: ';
const TASK_DESCRIPTION = 'Описание задачи: ';

const outletCode = field('Код торговой точки: ', 'ttCode');

/**
 * The description line is shown even without a description, because its value is never undefined.
 * The other lines vanish one by one when the task's data lacks their key.
 */
const defaultBlock: Line[] = [
  { label: '', value: (task) => task.description ?? '' },
  field('Адрес торговой точки: ', 'address'),
  field('Код точки продаж: ', 'code'),
  field('Контакты в салоне: ', 'contacts'),
  field('Dealer_id, которые необходимо добавить: ', 'dealerId'),
  field('Dealer_id, которые необходимо удалить: ', 'deletedDealerId'),
];

/**
 * A Map finds only the kinds listed here, while a plain object would also answer to inherited
 * names such as "constructor".
 */
const blocks = new Map<string, Line[]>(
  Object.entries({
    FirstLineOfSupport: [
      {
        label: REASON,
        // An empty description becomes undefined, which hides the line with its label.
        value: (task: DealerTask) => present(getFirsLineSupportDescription(task.description)),
      },
    ],
    SecondLineOfSupport: [description(REASON), field(TASK_DESCRIPTION, 'description')],
    TarveloTask: [
      description(),
      {
        label: 'Имя: ',
        // One of the two names is enough to show the line; the defaults keep the word "undefined"
        // out of the text.
        value: ({ data: { lastName = '', firstName = '' } }: DealerTask) =>
          lastName || firstName ? `${lastName} ${firstName}` : undefined,
      },
      field('Email: ', 'email'),
      phone('Телефон: ', 'phone'),
      outletCode,
      yesOrNo('Подключить Дилер-бонус: ', 'enableDealerBonus'),
      yesOrNo('Подключить партнерскую скидку: ', 'enablePartnerDiscount'),
    ],
    ResetPasswordTarvelo: [outletCode, field('Логин: ', 'login'), description(TASK_DESCRIPTION)],
    RecalculationQualityBonusTask: [
      description(TASK_DESCRIPTION),
      field('Код дилера: ', 'dealerId'),
      field('Блок показателей: ', 'KPI'),
    ],
    CalibrationTask: [
      field('Название выставленной ошибки: ', 'errorname'),
      field('Сервис, по которому выставлена ошибка: ', 'servicename'),
      field('КОП по ТТ (краткое описание проблемы): ', 'briefproblemdescr'),
      field('Номер ТТ, по которой выставлена ошибка: ', 'ttCode'),
      field('Причина, по которой внесена ошибка: ', 'record-cause'),
      field('Обоснование для калибровки: ', 'reason'),
      field(`Дата и время звонка при обращении на ${settings.supportShortNumber}: `, 'ttcontacts'),
    ],
  }),
);

/**
 * TaskFields also relies on this to decide whether to show the person concerned.
 */
export const isSupportLine = (kind?: string) =>
  kind === 'FirstLineOfSupport' || kind === 'SecondLineOfSupport';

/** The lines that tasks of this one's kind have. */
export function blockOf({ kind, data }: DealerTask) {
  const block =
    kind?.mnemonic === 'ItSupport'
      ? itSupportBlocks.get(data.refItSupportMnemonic ?? '')
      : blocks.get(kind?.mnemonic ?? '');
  // Covers both a kind and a sort of IT request that have no entry, so the caller always gets a
  // list.
  return block ?? defaultBlock;
}
