/*
 * Keeps the notification rules of the KPI page, one set of settings for each user. The page reads
 * the settings and the codes to choose from, and sends the whole set back to save it. The codes
 * that a rule may use come from the same lists that the page is given, so the two can't drift
 * apart.
 */
import { call } from '../../core/call';
import {
  either,
  flag,
  list,
  number,
  oneOf,
  optional,
  record,
  text,
  textLike,
  WrongRequest,
} from '../../core/shapes';
import { memory } from '../../core/world';
import { refusal } from '../doors';
import { withKpiPage } from './doors';
import { INDICATORS } from './figures';

const CONDITIONS = [
  { code: 'GE', humanName: 'больше или равно' },
  { code: 'GT', humanName: 'больше' },
  { code: 'LE', humanName: 'меньше или равно' },
  { code: 'LT', humanName: 'меньше' },
];

/**
 * Left out and empty are different things here: saving looks at whether the list was sent, not at
 * what is in it.
 */
const units = optional(list(either(number, text)));

/**
 * A star at the end of the schedule means daily, a digit weekly: "0 30 9 * * 3" is 9:30 on one day
 * of the week.
 */
const rule = record({
  cronExp: textLike(/^0 [1-5]?\d (1?\d|2[0-3]) \* \* [1-7*]$/, 'a daily or weekly schedule'),
  indicatorCode: oneOf(...INDICATORS.map(({ code }) => code)),
  expressionCode: oneOf(...CONDITIONS.map(({ code }) => code)),
  value: either(number, textLike(/^(\d+[.,]?\d*|[.,]\d+)$/, 'a number from 0 up')),
  ruleId: optional(number),
  macroRegions: units,
  regions: units,
  dealers: units,
  outlets: units,
});

const settings = record({
  additionalEmails: list(textLike(/^\S+@\S+\.\S+$/, 'an e-mail address')),
  rules: list(rule),
  enabled: flag,
});

type Settings = ReturnType<typeof settings>;

const EVERYWHERE = { macroRegions: [], regions: [], dealers: [], outlets: [] };

const stored = memory(() => {
  const ofOrlova: Settings = {
    enabled: true,
    additionalEmails: [],
    rules: [
      {
        ruleId: 41,
        cronExp: '0 30 9 * * 3',
        indicatorCode: 'GROSS',
        expressionCode: 'LT',
        value: 90,
        ...EVERYWHERE,
        outlets: [104512],
      },
    ],
  };
  // `lastId` starts at the id of the rule above, so the first new rule gets 42.
  return { lastId: 41, byUser: new Map([[700001, ofOrlova]]) };
});

export const kpiRules = [
  call('GET /gw/secured/reporting/report/26/rules', withKpiPage, {}, ({ caller, world }) => ({
    ...{ enabled: false, rules: [], additionalEmails: [] },
    ...stored(world).byUser.get(caller.dealer.userId),
    defaultEmail: caller.dealer.email,
  })),

  call('GET /gw/secured/reporting/report/26/rules/indicators', withKpiPage, {}, () =>
    INDICATORS.map(({ code, name }) => ({ code, humanName: name })),
  ),

  call('GET /gw/secured/reporting/report/26/rules/expressions', withKpiPage, {}, () => CONDITIONS),

  call(
    'POST /gw/secured/reporting/report/26/rules',
    withKpiPage,
    { body: settings },
    ({ body, caller: { dealer }, world }) => {
      const all = stored(world);
      const before = all.byUser.get(dealer.userId)?.rules ?? [];
      const rules = body.rules.map((sent) => {
        // A comma is taken as the decimal sign: "12,5" is stored as the number 12.5.
        const value = Number(String(sent.value).replace(',', '.'));
        const scope = [sent.macroRegions, sent.regions, sent.dealers, sent.outlets];
        if (sent.ruleId === undefined) {
          // An empty list is truthy, so a new rule that sends even `outlets: []` is refused.
          if (scope.some(Boolean)) throw new WrongRequest('rules: a new rule has no scope');
          all.lastId += 1;
          return { ...sent, ...EVERYWHERE, value, ruleId: all.lastId };
        }
        // Looks among the caller's own rules, so another user's id is answered like an unknown
        // one.
        if (!before.some(({ ruleId }) => ruleId === sent.ruleId)) {
          throw refusal(404, 'Правило не найдено');
        }
        if (!scope.every(Boolean)) throw new WrongRequest('rules: a stored rule keeps its scope');
        return { ...sent, value };
      });
      // Replaces the whole set: a rule that wasn't sent is deleted. A refusal above throws before
      // this, and the old settings stay.
      all.byUser.set(dealer.userId, { ...body, rules });
    },
  ),
];
