/*
 * Checks the rules of dealer tasks without drawing a screen: whose step is next, what completing
 * it sends, which kinds and filters are offered, and how facts and times read. Small builders make
 * tasks and forms from the few facts that matter to a case, and most tests run a table of such
 * cases through one function.
 */
import { inTimeZone } from '@/testing/timeZone';
import type { DealerTokenClaims } from '../model/dealerRecords';
import { type DealerTask, type DealerUserTask, dealerTask } from '../model/tasks';
import { completionBody, type Input, missingIn, stepForm } from './completion/stepForm';
import { stepOfUser } from './details/steps';
import { blockOf } from './fields/blocks';
import { filterTaskAccess } from './filters/taskAccess';
import { taskFilterEntries } from './filters/taskFilters';
import { formatTaskTime } from './taskTimes';

/**
 * Goes through dealerTask, so the cases start from a task as the model builds it.
 */
const taskOf = (kind: string, facts: object = {}) =>
  dealerTask({ kind: { mnemonic: kind }, ...facts }) as DealerTask;

describe('the step that waits for the user', () => {
  const ToDo = { mnemonic: 'ToDo' };
  // The order counts: the group's step stands before the user's own, and the first one is assigned
  // to user 7 but already done.
  const steps: DealerUserTask[] = [
    { id: 'done', state: { mnemonic: 'Done' }, assignee: { id: 7 } },
    { id: 'nobody’s', state: ToDo },
    { id: 'the group’s', state: ToDo, assigneeGroup: { code: 'First' } },
    { id: 'own', state: ToDo, assignee: { id: 7 } },
  ];
  // Spread into the cases about an initiator's confirmation; one of them overrides the status.
  const finished = { status: { mnemonic: 'Done' }, initiator: { id: 9 } };

  // User 7 alone gets 'own', but with the group code First the earlier 'the group’s' wins. The
  // empty group code must not match a step without a group, and a task and claims that both lack
  // an id must not match as undefined with undefined. The initiator, user 9, gets the step that
  // has neither assignee nor group.
  test.each<[string, DealerTask, DealerTokenClaims, string | undefined]>([
    ['by id', taskOf('Other'), { userId: 7 }, 'own'],
    ['the older one', taskOf('Other'), { userId: 7, groupCodes: ['First'] }, 'the group’s'],
    ['no group is not an empty group', taskOf('Other'), { userId: 1, groupCodes: [''] }, undefined],
    ['an initiator confirms', taskOf('AddDealerIdBpm', finished), { userId: 9 }, 'nobody’s'],
    ['in two kinds only', taskOf('AddDealerId', finished), { userId: 9 }, undefined],
    [
      'and only what is done',
      taskOf('ResetPasswordTarvelo', { ...finished, status: { mnemonic: 'New' } }),
      { userId: 9 },
      undefined,
    ],
    [
      'missing ids are not equal',
      taskOf('AddDealerIdBpm', { ...finished, initiator: {} }),
      {},
      undefined,
    ],
  ])('%s', (_, task, claims, expected) => {
    expect(stepOfUser(task, steps, claims)?.id).toBe(expected);
  });
});

describe('the completion of a step', () => {
  // User and group share the number 5 on purpose, so a mix-up of the two shows in the fields sent
  // and not in the number.
  const user = { userId: 5, lastName: 'Быков', firstName: 'Глеб' };
  const group = { id: 5, name: 'Первая линия' };
  // The full name is put together with the last name first.
  const ofUser = {
    responsibleUser: 5,
    responsibleUserFullName: 'Быков Глеб',
    responsibleGroup: null,
  };
  // The variables are the keys of the values, in their order. A comment is filled in by default,
  // so a case about a missing one has to empty it.
  const formOf = (
    values: Record<string, string[]>,
    input: Partial<Input>,
    mnemonic = 'Form',
    kind = 'Other',
  ) =>
    stepForm(
      {
        id: 1,
        formKey: { mnemonic, processVariables: Object.keys(values), processVariableValues: values },
      },
      kind,
      { comment: 'Готово', ...input },
    );
  // The empty list for responsibleUser means that the form has the variable but offers no values
  // for it.
  const usual = { decision: ['done', 'reassign'], responsibleUser: [] };
  const partner = { decision: ['add-comment', 'accept'], responsibleUser: [] };
  const HANDLE = 'FormHandleRegPartnerTask';

  // The first and third cases lack the comment as well, which fixes the order of the report:
  // decision, then responsible, then comment. A decision that the step does not offer counts as
  // none.
  test.each([
    ['decision', formOf(usual, { comment: '' })],
    ['decision', formOf(usual, { selectedDecision: 'of an earlier step' })],
    ['responsible', formOf(usual, { selectedDecision: 'reassign', comment: '' })],
    ['responsible', formOf(partner, { selectedDecision: 'accept' }, HANDLE)],
    ['comment', formOf({ decision: ['add-comment'] }, { comment: '' })],
  ])('is held back without a %s', (missing, form) => {
    expect(missingIn(form)).toBe(missing);
  });

  // A sole decision is taken without a choice, and a comment alone is sent as 'add-comment' where
  // that is offered. A chosen next status travels in the decision field. The partner's
  // registration goes out with a null decision and an empty comment.
  test.each([
    ['a sole decision', formOf({ decision: ['ok'] }, {}), { decision: 'ok' }],
    [
      'a mere comment',
      formOf({ decision: ['add-comment', 'done'] }, {}),
      { decision: 'add-comment' },
    ],
    [
      'a next status',
      formOf({ nextStatus: ['New', 'Done'] }, { selectedDecision: 'Done' }),
      { decision: 'Done' },
    ],
    [
      'a user',
      formOf(usual, { selectedDecision: 'reassign', selectedResponsibleUserOrGroup: user }),
      { decision: 'reassign', ...ofUser },
    ],
    [
      'a group',
      formOf(usual, { selectedDecision: 'reassign', selectedResponsibleUserOrGroup: group }),
      {
        decision: 'reassign',
        responsibleUser: null,
        responsibleUserFullName: null,
        responsibleGroup: 5,
      },
    ],
    [
      'no responsible whom the form no longer shows',
      formOf(usual, { selectedDecision: 'done', selectedResponsibleUserOrGroup: user }),
      { decision: 'done' },
    ],
    [
      'a partner’s registration, which needs no comment',
      formOf(partner, { comment: '', selectedResponsibleUserOrGroup: user }, HANDLE, 'RegPartner'),
      { mnemonic: HANDLE, comment: '', decision: null, ...ofUser },
    ],
  ])('sends %s', (_, form, formData) => {
    expect(missingIn(form)).toBeUndefined();
    // Strict equality also tells a missing key from an undefined one, so a dropped responsible
    // must leave no keys behind.
    expect(completionBody(form)).toStrictEqual({
      attachmentOperations: [],
      formData: { mnemonic: 'Form', comment: 'Готово', ...formData },
    });
  });

  // Only the values are given, without processVariables; the decisions must still make a row, and
  // the empty responsibleUser must not.
  test('offers the decisions of a step that does not list its variables', () => {
    const step = { id: 1, formKey: { processVariableValues: usual } };
    const { rows } = stepForm(step, 'Other', { comment: '' });
    expect(rows).toEqual([{ name: 'decision', values: usual.decision }]);
  });

  // Reassigning asks for a responsible and so does this form, yet the row may appear just once.
  test('shows the responsible once on a partner’s form that is passed on', () => {
    const { rows } = formOf(usual, { selectedDecision: 'reassign' }, HANDLE);
    expect(rows.map(({ name }) => name)).toEqual(['decision', 'responsibleUser']);
  });
});

describe('the kinds that the filter offers', () => {
  // 'Unknown' is in none of the expected results: a kind without a rule is not offered.
  const KINDS = [
    'ItSupport',
    'Other',
    'TarveloTask',
    'ResetPasswordTarvelo',
    'CalibrationTask',
    'RecalculationQualityBonusTask',
    'RegPartner',
    'Unknown',
  ];
  // The role that loses 'Other'; the cases add one fact at a time to see what comes back.
  const operator = { allRoleCode: ['OperatorCallCenter'] };

  // For an operator the group Sales brings 'Other' back, but not when SecondGroupOfSupport stands
  // beside it; a DealerManager role brings it back as well. Channel LD adds TarveloTask, and FD
  // adds ResetPasswordTarvelo on top of that.
  test.each<[DealerTokenClaims, string]>([
    [{}, ''],
    [{ userId: 1 }, 'ItSupport Other'],
    [operator, 'ItSupport'],
    [{ ...operator, groupCodes: ['Sales', 'SecondGroupOfSupport'] }, 'ItSupport'],
    [{ ...operator, groupCodes: ['Sales'] }, 'ItSupport Other'],
    [{ ...operator, kmrUser: true }, 'ItSupport TarveloTask CalibrationTask'],
    [{ ...operator, channels: ['LD'] }, 'ItSupport TarveloTask'],
    [{ ...operator, channels: ['FD'] }, 'ItSupport TarveloTask ResetPasswordTarvelo'],
    [{ allRoleCode: ['OperatorCallCenter', 'DealerManager'] }, 'ItSupport Other CalibrationTask'],
    [
      { allRoleCode: ['DealerTopManager'] },
      'ItSupport Other CalibrationTask RecalculationQualityBonusTask',
    ],
    [
      { allRoleCode: ['CentralFunctionAdmin'] },
      'ItSupport Other ResetPasswordTarvelo CalibrationTask RecalculationQualityBonusTask RegPartner',
    ],
  ])('to %j', (claims, offered) => {
    // The result keeps the order of KINDS, so the expected strings must follow it.
    expect(KINDS.filter((kind) => filterTaskAccess(kind, claims)).join(' ')).toBe(offered);
  });
});

// A multiple choice makes one entry with its list, even an empty one. Concerned users make one
// entry each, with '700101' turned into the number 700101, so an empty choice of users leaves
// nothing to send.
test('an emptied filter is sent, but no user who was taken back', () => {
  const user = { name: 'Быков', value: '700101' };
  expect(taskFilterEntries({ status: [], concernedUser: [user] })).toEqual([
    { type: 'multiSelect', key: 'status', values: [] },
    { type: 'selectWithSearch', key: 'concernedUser', value: 700101 },
  ]);
  expect(taskFilterEntries({ concernedUser: [] })).toEqual([]);
});

describe('the lines of a task', () => {
  // Number 2 is absent on purpose, to show what becomes of an unknown reference.
  const references = [
    { id: '1', mnemonic: 'A', title: 'Первое' },
    { id: '3', mnemonic: 'C', title: 'Третье' },
  ];
  // Support requests differ by this mnemonic, which decides the lines shown.
  const request = (sort: string, data: object) =>
    taskOf('ItSupport', { data: { refItSupportMnemonic: sort, ...data } });

  // For the camera, '3;;2;1' keeps its written order and drops the blank and the unknown 2, giving
  // the titles of 3 and 1. The service direction goes by mnemonic instead: of '1;C' just C is
  // found. A phone of ten digits is formatted, while one of nine yields no line.
  test.each<[DealerTask, string[]]>([
    [request('UNKNOWN', { code: '12', address: '' }), ['', 'Код точки продаж: 12']],
    [
      taskOf('TarveloTask', {
        data: { firstName: 'Ольга', phone: '958070114', enableDealerBonus: 'True' },
      }),
      ['Имя:  Ольга', 'Подключить Дилер-бонус: Нет', 'Подключить партнерскую скидку: Нет'],
    ],
    [
      request('WI_FI_REMOVE_SALON', { ttCode: '1;2;', phone: '9580701133' }),
      ['POSID салона: 1, 2', 'Номер телефона IT-специалиста: +7 (958) 070-11-33'],
    ],
    [
      request('MONITORING_REMOVE_OR_DIAGNOSE_CAMERA', {
        source: '2',
        problemsWithCamera: '3;;2;1',
      }),
      ['Источник: ', 'Проблемы с камерой: Третье, Первое'],
    ],
    [
      request('SERVICE_INFORMATION_ABOUT_SUPPORT', { serviceDirection: '1;C' }),
      ['Направление: Третье'],
    ],
    [request('VISITOR_COUNTERS', { visitorsCounterOperationType: '2' }), []],
  ])('%#', (task, lines) => {
    // Undefined drops the line, but an empty string keeps its label, as in 'Источник: '.
    const shown = blockOf(task).flatMap(({ label, value }) => {
      const fact = value(task, references);
      return fact === undefined ? [] : label + fact;
    });
    expect(shown).toEqual(lines);
  });
});

// Vladivostok is far ahead of UTC, so any conversion would move 23:50 into the next day.
// '2025-13-40T10:00' has the right shape but is no date, and it must give an empty text like the
// others.
test('times are read as written, and what is no time gives no text', () => {
  const shown = (written: string) =>
    inTimeZone('Asia/Vladivostok', () => formatTaskTime(written, 'dd.MM.yyyy, HH:mm'));
  expect(shown('2025-12-31T23:50:59.000Z')).toBe('31.12.2025, 23:50');
  expect(['2025-13-40T10:00', 'вчера', ''].map(shown)).toEqual(['', '', '']);
});
