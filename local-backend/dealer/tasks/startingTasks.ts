/*
 * Builds the tasks with which the local back end starts. Each example states only what differs
 * from the defaults, and its history is played through complete, so the steps, statuses and
 * responsible users come from the same rules as for a live request. An example that breaks those
 * rules throws while the tasks are built. Ids and times follow from the position in EXAMPLES,
 * which tasksToTry and the test refer to by number, so new examples must not move the old ones.
 */
import { HOUR } from '../../core/time';
import type { ToTry } from '../../core/toTry';
import { FIRST_COLLEAGUE } from '../../people/dealerColleagues';
import { textFile } from '../files';
import { IT_SUPPORT_REQUESTS } from './itSupportRequests';
import { type Assignee, complete, type FormData, type FormName, open, type Task } from './process';

/**
 * The keys are the values of a task's kind. mayComplete compares against two of them,
 * AddDealerIdBpm and ResetPasswordTarvelo, so renaming either here would part them from that rule.
 */
export const KINDS: Record<string, string> = {
  SupportTask: 'Поддержка дилера',
  FirstLineOfSupport: 'Первая линия поддержки',
  SecondLineOfSupport: 'Вторая линия поддержки',
  ItSupport: 'ИТ-поддержка',
  TarveloTask: 'Учётная запись Tarvelo',
  ResetPasswordTarvelo: 'Сброс пароля Tarvelo',
  RecalculationQualityBonusTask: 'Пересчёт бонуса за качество',
  CalibrationTask: 'Калибровка',
  RegPartner: 'Регистрация партнёра',
  AddDealerId: 'Привязка dealer_id',
  AddDealerIdBpm: 'Привязка dealer_id через BPM',
  FixVirtualShowcase: 'Ремонт виртуальной витрины',
  Other: 'Прочее',
};

/**
 * The first example attaches these by their fileUuid.
 */
export const taskFiles = [
  textFile('task', 'task-log', 'Журнал кассы', 'Касса 2: нет связи с 10:14 до 10:52.\n'),
  textFile('task', 'task-outlets', 'Список салонов', '104512\n104513\n104514\n'),
];

const ORLOVA = 700001;
const SOKOLOV = 700002;
const MOROZ = 700004;
/**
 * The 1 is an id from GROUPS. The object itself becomes the task's responsible, which is harmless
 * because complete replaces that field and does not write into it.
 */
const FIRST_LINE = { group: 1 };

/**
 * Mixes bold text, a list, a telephone link and a script. If a page ran the script, its sentence
 * would replace the whole text of the page, so this cannot go unnoticed.
 */
const HTML_COMMENT = `<p>Проверили <b>обе кассы</b>. Что осталось:</p>
<ul><li>заменить кабель;</li><li>позвонить по номеру <a href="tel:+79580701122">+7 958 070-11-22</a>.</li></ul>
<script>document.body.textContent = 'Сценарий комментария сработал'</script>`;

interface Example
  extends Pick<Task, 'kind' | 'subject'>,
    Partial<
      Pick<Task, 'status' | 'description' | 'initiator' | 'concernedUser' | 'files' | 'data'>
    > {
  /** The first step; by default the review of a new task, by Орлова. */
  form?: FormName;
  /**
   * Receives the first step and is the task's first responsible as well; without it both fall to
   * ORLOVA.
   */
  assignee?: Assignee;
  /** What has been done since, in order. */
  history?: (Omit<FormData, 'mnemonic'> & { by: number; hasAttachments?: boolean })[];
}

/**
 * The first example shows how a history unfolds: SOKOLOV passes the review to group 1, MOROZ
 * accepts it and gets FormHandleTask, then reassigns it to ORLOVA. That makes three completed
 * steps and a fourth, 410104, open for her, with the status ReadyToWork. The requests to the IT
 * support come last, so their number does not affect the ids of the others.
 */
const EXAMPLES: Example[] = [
  {
    kind: 'SupportTask',
    subject: 'Касса теряет связь',
    description: 'С понедельника касса несколько раз в день остаётся без связи.',
    data: { address: 'Казань, ул. Баумана, 17', code: '104512', contacts: 'Марина, управляющая' },
    files: taskFiles.map(({ fileUuid }) => fileUuid),
    assignee: { user: SOKOLOV },
    history: [
      { by: SOKOLOV, decision: 'reassign', comment: 'Это к поддержке.', responsibleGroup: 1 },
      { by: MOROZ, decision: 'accept', comment: HTML_COMMENT, hasAttachments: true },
      {
        by: MOROZ,
        decision: 'reassign',
        comment: 'Кабель меняет дилер, если он < 5 м.',
        responsibleUser: ORLOVA,
        responsibleUserFullName: 'Орлова Наталья Дмитриевна',
      },
    ],
  },
  {
    kind: 'FirstLineOfSupport',
    subject: 'Не формируется отчёт',
    description: 'ReportIssue',
    concernedUser: FIRST_COLLEAGUE + 2,
    assignee: FIRST_LINE,
  },
  {
    kind: 'RegPartner',
    subject: 'Заявка нового партнёра',
    description: 'ИП Карпов, два салона в Самаре.',
    initiator: 'Карпов Денис Львович',
    form: 'FormHandleRegPartnerTask',
    assignee: { user: SOKOLOV },
  },
  {
    kind: 'AddDealerIdBpm',
    subject: 'Привязать новые dealer_id',
    data: { dealerId: '5501, 5502', deletedDealerId: '4410', bpmCaseNumber: 'BPM-77120' },
    status: 'Done',
    initiator: ORLOVA,
    form: 'FormCloseTaskAddDealerIdBpm',
    assignee: { group: 2 },
  },
  {
    kind: 'FixVirtualShowcase',
    subject: 'Витрина показывает старые цены',
    description: 'Цены не обновлялись неделю.',
    form: 'FormChangeStatus',
  },
  {
    kind: 'SecondLineOfSupport',
    subject: 'Нет доступа к порталу',
    description: 'Вход не проходит после смены почты',
    data: { description: 'Сотрудник сменил почту и не получает писем.' },
    initiator: ORLOVA,
    assignee: { user: MOROZ },
    history: [
      { by: MOROZ, decision: 'accept', comment: 'Смотрим.' },
      { by: MOROZ, decision: 'need-info', comment: 'Какая почта была раньше?' },
    ],
  },
  {
    kind: 'TarveloTask',
    subject: 'Завести продавца в Tarvelo',
    data: {
      lastName: 'Нечаева',
      firstName: 'Ольга',
      email: 'nechaeva@dealer.example',
      phone: '9580701144',
      ttCode: '104512',
      enableDealerBonus: 'true',
    },
  },
  {
    kind: 'ResetPasswordTarvelo',
    subject: 'Сбросить пароль продавца',
    description: 'Пароль забыт после отпуска.',
    data: { ttCode: '104513', login: 'onechaeva' },
  },
  {
    kind: 'RecalculationQualityBonusTask',
    subject: 'Пересчитать бонус за квартал',
    description: 'Не учтены продажи нового салона.',
    data: { dealerId: '5501', KPI: 'Качество подключений' },
  },
  {
    kind: 'CalibrationTask',
    subject: 'Оспорить ошибку проверки',
    data: {
      errorname: 'Нет приветствия',
      servicename: 'Видеомониторинг',
      briefproblemdescr: 'На записи нет звука',
      ttCode: '104512',
      'record-cause': 'Выборочная проверка',
      reason: 'Микрофон был неисправен',
      ttcontacts: 'Вчера, 11:40',
    },
  },
  { kind: 'AddDealerId', subject: 'Добавить dealer_id', data: { dealerId: '5503' } },
  {
    kind: 'Other',
    subject: 'Прислать вывеску',
    description: 'Старая выгорела.',
    history: [
      { by: ORLOVA, decision: 'accept', comment: 'Заказали.' },
      { by: ORLOVA, decision: 'done', comment: 'Отправили курьером.' },
      { by: FIRST_COLLEAGUE + 11, decision: 'accept', comment: 'Получили, спасибо.' },
    ],
  },
  ...Object.entries(IT_SUPPORT_REQUESTS).map(([sort, fields]) => ({
    kind: 'ItSupport',
    subject: fields.title,
    description: 'Заявка в ИТ-поддержку.',
    data: { refItSupportMnemonic: sort, ...fields },
  })),
];

/**
 * With the position added, this gives the ids that tasksToTry lists; the test completes a step of
 * 4102, the second example.
 */
const FIRST_NUMBER = 4101;

/** The lower its number, the later a task was changed, so that the list begins with the richest. */
export const startingTasks = (present: number) =>
  EXAMPLES.map(({ form = 'FormAcceptTask', assignee, history = [], ...facts }, index) => {
    // Every entry of a history takes one hour, so its length is added here to let each task end at
    // present minus (index * 10 + 1) hours. The first task, with three entries, is created 4 hours
    // ago and last changed 1 hour ago; the second, with none, is created and last changed 11 hours
    // ago.
    const createdAt = present - (index * 10 + history.length + 1) * HOUR;
    // The facts are spread last so that an example's own status or initiator replaces the default.
    const task: Task = {
      id: FIRST_NUMBER + index,
      status: 'New',
      initiator: FIRST_COLLEAGUE + index,
      responsible: assignee ?? { user: ORLOVA },
      createdAt,
      lastModifiedAt: createdAt,
      steps: [],
      ...facts,
    };
    // The first step has to be there before the history is played, since the loop completes the
    // latest step each time.
    open(task, form, task.responsible, createdAt);
    for (const { by, hasAttachments, ...sent } of history) {
      // Each decision that does not end the task opens a new step, so the last one is the open
      // one. A history must stop at the decision that ends its task, for after it the last step is
      // already completed and would be written over.
      const step = task.steps.at(-1);
      if (!step) break;
      step.hasAttachments = hasAttachments;
      // The mnemonic is taken from the step, so a history names decisions only. Each entry is
      // dated one hour after the task's last change, which complete then moves forward.
      complete(task, step, by, { ...sent, mnemonic: step.form }, task.lastModifiedAt + HOUR);
    }
    return task;
  });

/**
 * The numbers are written by hand and must be kept in line with the order of EXAMPLES.
 */
export const tasksToTry: ToTry = {
  title: 'Dealer tasks',
  how: 'The tab «Задачи». More than a page of them wait for orlova@dealer.example.',
  things: [
    ['4101', 'files, a history and a comment in HTML; Орлова can accept, decline or pass it on'],
    ['4102', 'waits for the first line of support: moroz@kumra.example can pass it to a group'],
    ['4103', 'a partner’s registration, which sokolov@kumra.example can only take himself'],
    ['4104', 'done, and confirmed by Орлова as its initiator'],
    ['4105', 'asks for a next status in place of a decision'],
    ['4106', 'a question to Орлова, with a single decision'],
    ['4107 to 4112', 'the other kinds'],
    ['4113 to 4126', 'each sort of request to the IT support'],
  ],
};
