/*
 * Turns the gateway's codes for statuses, decisions and form variables into the texts and colours
 * that the screens show. Each function looks its code up in a map and has a fallback, mostly the
 * code itself, so a value that the app does not know still shows up as something.
 */
import { type Color, colors } from '@/app/config/colors';
import type { DealerUserTask } from '../model/tasks';
import { FIRST_LINE_HELP_DESK_REASONS } from './constants';

/**
 * These three are compared with the variable names of a step's form, so they must match the
 * gateway's spelling.
 */
export const PROCESS_DECISION = 'decision';
export const PROCESS_NEXT_STATUS = 'nextStatus';
export const PROCESS_RESPONSIBLE = 'responsibleUser';

/**
 * Also names the values of the next-status variable.
 */
const statusTitles = new Map([
  ['Draft', 'Черновик'],
  ['Accepted', 'Принята'],
  ['Declined', 'Отклонена'],
  ['Closed', 'Закрыта'],
  ['Done', 'Готова'],
  ['InProgress', 'В работе'],
  ['NeedInfo', 'Недостаточно информации'],
  ['New', 'Новая задача'],
  ['ReadyToWork', 'Ожидает исполнения'],
]);

const statusColors = new Map<string, Color>([
  ['Draft', colors.lightGray],
  ['Accepted', colors.lightGray],
  ['Declined', colors.lightGray],
  ['Done', colors.green],
  ['InProgress', colors.orange],
  ['NeedInfo', colors.brightRed],
  ['New', colors.blue],
  ['ReadyToWork', colors.blue],
]);

/**
 * Worded as actions to choose; the map below words the same codes as things done.
 */
const decisionTitles = new Map([
  ['done', 'Завершить'],
  ['accept', 'Принять'],
  ['decline', 'Отклонить'],
  ['reassign', 'Переназначить'],
  ['need-info', 'Недостаточно информации'],
  ['ok', 'Подтвердить'],
  ['add-comment', 'Оставить комментарий'],
]);

/** How the history tells of a decision. */
const descriptions = new Map([
  ['done', 'Завершена'],
  ['accept', 'Принята в работу'],
  ['decline', 'Отклонена'],
  ['reassign', 'Переназначена на'],
  ['need-info', 'Недостаточно информации'],
  ['ok', 'Внесены уточнения'],
  ['add-comment', 'Комментарий'],
]);

/** On these forms it is the result that is accepted, not the work. */
const acceptances = new Map([
  ['FormCloseTask', 'Закрыта'],
  ['FormCloseTaskAddDealerIdBpm', 'Подтверждена'],
]);

const processTitle = new Map([
  [PROCESS_DECISION, 'Решение'],
  [PROCESS_NEXT_STATUS, 'Статус'],
  [PROCESS_RESPONSIBLE, 'Исполнитель'],
]);

/**
 * A status without a colour, or none at all, comes out black.
 */
export const getTaskStatusColor = (status = '') => statusColors.get(status) ?? colors.black;

export const getProcessTitle = (variable: string) => processTitle.get(variable) ?? variable;

/**
 * Variables other than the decision and the next status, such as responsibleUser, give an empty
 * string.
 */
export function getDecisionTitle(variable: string, value: string) {
  if (variable === PROCESS_DECISION) return decisionTitles.get(value) ?? value;
  return variable === PROCESS_NEXT_STATUS ? (statusTitles.get(value) ?? value) : '';
}

/**
 * The form's own wording goes first: 'accept' on FormCloseTask reads 'Закрыта', on a form not
 * listed 'Принята в работу'. An unknown decision is shown as its code, and missing form data gives
 * an empty string.
 */
export function getTaskDescription(formData: DealerUserTask['formData']) {
  const { decision = '', mnemonic = '' } = formData ?? {};
  const acceptance = decision === 'accept' ? acceptances.get(mnemonic) : undefined;
  return acceptance ?? descriptions.get(decision) ?? decision;
}

/**
 * A text that is no known code comes back unchanged, so a free description is still shown.
 */
export const getFirsLineSupportDescription = (code?: string) =>
  FIRST_LINE_HELP_DESK_REASONS.find(({ value }) => value === code)?.name ?? code;
