/*
 * Asks for the statuses of sold cards until they settle, at a pace that failures slow down. The
 * hook keeps one poller for the life of the screen and starts or stops it with the focus and the
 * card ids. A ticker fires each second, but a tick asks only when no request is out, the failure
 * limit is not reached and the pause is over.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import {
  DefaultRemoteConfigValues,
  getRemoteConfigValue,
  REMOTE_CONFIG_VALUES,
} from '@/app/store/remoteConfig';
import type { SimStatusResponse } from '../model/saleAnswers';
import { NotReadySimStatuses } from '../model/simVocabulary';

const TICK = 1000;
const { CHECK_SIMCARD_STATUS_FREQ: FREQUENCY, CHECK_SIMCARD_ERROR_LIMIT: LIMIT } =
  REMOTE_CONFIG_VALUES;

type SimCardId = string | number;
type Setting = typeof FREQUENCY | typeof LIMIT;

const defaultOf = (key: Setting) => Number(DefaultRemoteConfigValues[key]);

/**
 * Takes the leading digits, so "2 s" gives 2; a failed read or a text without a number gives the
 * default.
 */
async function remoteNumber(key: Setting) {
  const value = Number.parseInt(await getRemoteConfigValue(key).catch(() => ''), 10);
  return Number.isNaN(value) ? defaultOf(key) : value;
}

/**
 * One unsettled card keeps the polling going for all of them.
 */
const isInProgress = ({ simCards }: SimStatusResponse) =>
  simCards.some(({ statusId }) => NotReadySimStatuses.some((status) => status === statusId));

/** Asks for statuses until none will change any more. Its pace and failures outlast a stop. */
export function createStatusPoller(publish: (answer?: SimStatusResponse) => void) {
  let frequency = defaultOf(FREQUENCY);
  let failureLimit = defaultOf(LIMIT);
  // In seconds. From 5 it goes to 10 and 20 with two failures, and an answer brings it back to the
  // frequency.
  let interval = frequency;
  let failures = 0;
  let lastEnd = 0;
  let isInFlight = false;
  let ticker: ReturnType<typeof setInterval> | undefined;

  const stopPolling = () => clearInterval(ticker);

  async function tick(simCardIds: SimCardId[]) {
    // The pause counts from the end of the last request: with 5 seconds and an end at 8.5, the
    // tick at 14 is the first to ask.
    if (isInFlight || failures >= failureLimit || Date.now() < lastEnd + interval * 1000) return;
    isInFlight = true;
    const answer = await apiCatalogue.simcard.getSimStatus({ simCardIds }).catch(() => undefined);
    isInFlight = false;
    lastEnd = Date.now();
    failures = answer ? 0 : failures + 1;
    interval = answer ? frequency : interval * 2;
    if (answer && !isInProgress(answer)) stopPolling();
    publish(answer);
  }

  function startPolling(simCardIds: SimCardId[]) {
    stopPolling();
    if (simCardIds.length === 0) return;
    ticker = setInterval(() => tick(simCardIds), TICK);
    // Polling doesn't wait for the settings; a new frequency takes effect with the next answer.
    Promise.all([remoteNumber(FREQUENCY), remoteNumber(LIMIT)]).then((settings) => {
      [frequency, failureLimit] = settings;
    });
  }

  /** After some failures the pause lasts minutes, while a client waits for a code. */
  function endPause() {
    // Failures and interval stay as they are, so another failure doubles the pause further.
    if (failures > 0) lastEnd = 0;
  }

  return { startPolling, stopPolling, endPause };
}

/** Follows these cards while the screen has focus; gives the last answer, and none after a failure. */
export function useSimStatusPolling(simCardIds: SimCardId[]) {
  const [statusResponse, setStatusResponse] = useState<SimStatusResponse>();
  const [poller] = useState(() => createStatusPoller(setStatusResponse));
  const start = useEffectEvent(() => poller.startPolling(simCardIds));
  // Joined into text, the ids are compared by content; a new array with the same ids restarts
  // nothing.
  const followed = useIsFocused() ? simCardIds.join() : '';
  useConnectionReturn(poller.endPause);

  useEffect(() => {
    if (followed) start();
    return poller.stopPolling;
  }, [followed, poller]);
  return statusResponse;
}
