/*
 * Lists the reports of the portal and plays out their forming. A request is stored with its start
 * time and then asked about by id; no work runs in between, as statusOf derives the state from the
 * time that has passed. When the time is up, the report either fails or gets a CSV file through
 * keepFile. A request's id follows from its place in the list, so requests are marked as cancelled
 * and stay where they are.
 */
import { randomUUID } from 'node:crypto';
import { call } from '../core/call';
import { number, oneOf, optional, record, textLike } from '../core/shapes';
import { DAY, dayOf } from '../core/time';
import type { ToTry } from '../core/toTry';
import { memory, now, type World } from '../core/world';
import type { Dealer } from '../people/dealers';
import { refusal, signedIn } from './doors';
import { keepFile } from './files';
import { count, pageOf } from './lists';
import { UNITS } from './news/units';

/**
 * The check of a requested macro-region, the rows of the table and the list sent to the portal all
 * use this, so they agree on the ids.
 */
const MACRO_REGIONS = UNITS.filter(({ subunitDataType }) => subunitDataType === 'MACRO_REGION');

interface Report {
  id: number;
  name: string;
  title: string;
  description: string;
  /** For how many months back it can be formed; none for one that knows only the present. */
  months?: number;
  /**
   * Whether a request may name a macro-region at all; the caller's role is checked as well.
   */
  hasMacroRegions?: boolean;
  /** Its source of figures is down. */
  isBroken?: boolean;
}

const report = (id: number, name: string, title: string, description: string) => ({
  id,
  name,
  title,
  description,
});

const REPORTS: Report[] = [
  {
    ...report(
      322,
      'SUBSCRIBER_ACTIVATION',
      'Активации абонентов',
      'Подключения по торговым точкам',
    ),
    months: 18,
    hasMacroRegions: true,
  },
  {
    ...report(9, 'BAD_RFA', 'Некорректные РФА', 'Регистрационные формы, которые нужно исправить'),
    hasMacroRegions: true,
  },
  {
    ...report(1600, 'CONVERSION', 'Конверсия', 'Доля посетителей салонов, сделавших покупку'),
    months: 6,
    isBroken: true,
  },
  { ...report(26, 'MB_KPI', 'MB KPI', 'Показатели монобрендовых салонов'), months: 24 },
  { ...report(17, 'MNP_KPI', 'Переносы номеров', 'Заявки на перенос и их исход'), months: 12 },
  { ...report(300, 'OUTLET_PHOTO', 'Фото торговых точек', 'Только в веб-версии'), months: 1 },
];

export const reportsToTry: ToTry = {
  title: 'Reports of the dealer portal',
  things: [
    [
      'Активации абонентов',
      'ready after some seconds; the central function chooses a macro-region',
    ],
    ['Некорректные РФА', 'has no choice of month'],
    ['Конверсия', 'fails while it is being formed'],
  ],
};

function described({ id, name, title, description, months }: Report, world: World) {
  // Figures reach up to yesterday, so on the first of a month the last month offered is the one
  // before.
  const yesterday = now(world) - DAY;
  const last = new Date(yesterday);
  // The month of yesterday counts as one of the months, hence the + 1. With yesterday in March and
  // 6 months, the month index is 2 - 6 + 1 = -3, which Date.UTC carries back to October of the
  // previous year. Without months this is undefined and the parameters stay empty.
  const first = months && Date.UTC(last.getUTCFullYear(), last.getUTCMonth() - months + 1);
  return {
    ...{ id, name, title, description },
    reportDate: dayOf(yesterday),
    updateSchedule: 'Ежедневно до 10:00. В выходные возможна задержка.',
    parameters: first ? { fromDate: dayOf(first), toDate: dayOf(yesterday) } : {},
  };
}

/**
 * Either bound may be left out or sent as empty text, which suits reports that offer no choice of
 * month.
 */
const bound = optional(textLike(/^(\d{4}-\d\d-\d\d)?$/, 'a date as YYYY-MM-DD, or the empty text'));
const parameters = record({ fromDate: bound, toDate: bound, macroRegionId: optional(number) });

interface ReportRequest {
  report: Report;
  parameters: ReturnType<typeof parameters>;
  owner: Dealer;
  /**
   * The moment of the request, from which statusOf counts the forming time.
   */
  since: number;
  isCancelled?: boolean;
  fileUuid?: string;
}

const requests = memory(() => [] as ReportRequest[]);

/** A request's id is its place in the list, counted from this. */
const FIRST_ID = 5001;
/**
 * In milliseconds, so a report is ready after five seconds.
 */
const FORMING_TIME = 5000;

/**
 * Id 5003 leads to index 2. An id that is unknown or not a number finds nothing, and that case,
 * another dealer's request and a cancelled one all get the same 404. The owner is compared as an
 * object, so the caller must be the same dealer object that was stored.
 */
function requestOf(world: World, id: string, dealer: Dealer) {
  const request = requests(world)[Number(id) - FIRST_ID];
  if (request?.owner !== dealer || request.isCancelled) throw refusal(404, 'Запрос не найден');
  return request;
}

/** A table that opens in any spreadsheet, with figures that follow what was asked for. */
function tableOf({
  report,
  parameters: { fromDate = '', toDate = '', macroRegionId },
}: ReportRequest) {
  // The figures are made up but repeatable: the same report, start date and macro-region give the
  // same number. A seed of 1000 gives 1000 % 997 = 3 for macro-region 1 and 6 for macro-region 2.
  const seed = report.id + Number(fromDate.replaceAll('-', ''));
  const rows = MACRO_REGIONS.filter(({ id }) => !macroRegionId || id === macroRegionId).map(
    ({ id, name }) => [name, fromDate, toDate, (seed * id) % 997],
  );
  const lines = [['Макрорегион', 'Начало', 'Конец', report.title], ...rows];
  // The byte order mark tells spreadsheet programs that the text is UTF-8; without it Cyrillic may
  // open garbled.
  return new TextEncoder().encode(`\ufeff${lines.map((line) => line.join(';')).join('\r\n')}\r\n`);
}

function statusOf(world: World, request: ReportRequest) {
  if (now(world) - request.since < FORMING_TIME) return { status: 'IN_PROGRESS' };
  if (request.report.isBroken) return { status: 'ERROR' };
  // The uuid is made at the first poll after forming and kept, so later polls name the same file.
  request.fileUuid ??= randomUUID();
  keepFile(world, {
    fileUuid: request.fileUuid,
    source: 'report',
    filename: request.report.title,
    fileExtension: 'csv',
    fileMimeType: 'text/csv',
    // The table is built when the file is read, from the parameters stored with the request.
    content: () => tableOf(request),
  });
  return { status: 'DONE', fileUuid: request.fileUuid };
}

export const reports = [
  call(
    'GET /gw/secured/reporting/report/',
    signedIn,
    { query: record({ size: count }) },
    ({ query, world }) =>
      pageOf(
        REPORTS.map((one) => described(one, world)),
        0,
        query.size,
      ),
  ),

  call(
    'POST /gw/secured/reporting/report/request/',
    signedIn,
    { body: record({ reportTypeId: number, parameters }) },
    ({ body, caller: { dealer }, world }) => {
      const asked = REPORTS.find(({ id }) => id === body.reportTypeId);
      if (!asked) throw refusal(404, 'Отчет не найден');
      const { macroRegionId } = body.parameters;
      // The right to choose is checked before the macro-region is looked up, so a caller without
      // it gets 403 even for an unknown id.
      if (macroRegionId !== undefined) {
        const mayChoose = asked.hasMacroRegions && dealer.mainRoleLevel === 'CENTRAL_FUNCTION';
        if (!mayChoose) throw refusal(403, 'Выбор макрорегиона недоступен');
        if (!MACRO_REGIONS.some(({ id }) => id === macroRegionId)) {
          throw refusal(404, 'Макрорегион не найден');
        }
      }
      // The id has to be taken before the push: with an empty list it is 5001, which requestOf
      // turns back into index 0.
      const id = FIRST_ID + requests(world).length;
      const request = { report: asked, parameters: body.parameters, owner: dealer };
      requests(world).push({ ...request, since: now(world) });
      return { id, status: 'NEW' };
    },
  ),

  call('GET /gw/secured/reporting/report/request/:id', signedIn, {}, ({ path, caller, world }) =>
    statusOf(world, requestOf(world, path.id, caller.dealer)),
  ),

  call(
    'PUT /gw/secured/reporting/report/request/:id/cancel',
    signedIn,
    { body: record({}) },
    ({ path, caller, world }) => {
      // Removing the entry would shift the ids of later requests. A second cancel gets 404, as
      // requestOf no longer finds the request.
      requestOf(world, path.id, caller.dealer).isCancelled = true;
    },
  ),

  call(
    'GET /gw/secured/subunit/subunit/report/MACRO_REGION/all',
    signedIn,
    { query: record({ withChildren: oneOf('false'), withParent: oneOf('false') }) },
    () => MACRO_REGIONS,
  ),
];
