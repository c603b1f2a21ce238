/*
 * Joins the two ways of passing the code screen: digits checked by useStoredCodeEntry, and the
 * phone's sensor. Both end in enter, wrapped in enterUnlessAbsent, and differ in the proof they
 * name. Once a stored code is known, the sensor is offered without a press; the key on the pad
 * starts the same prompt again later.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { BiometryTypes } from '@/api/device/biometry';
import { whileWanted } from '@/api/latestOnly';
import { useSingleStep } from '@/api/singleStep';
import { enterUnlessAbsent } from '@/app/navigation/accessCodeGate';
import { isAccessCodeDue } from '@/app/store/lock';
import { store } from '@/app/store/store';
import { useSignInNavigation } from '../routes';
import { askSensor } from '../shared/access-code/sensor';
import { useStoredCodeEntry } from '../shared/access-code/storedCodeEntry';
import { enter, replaceForgottenCode } from './entrance';

/** Biometry stands in for the code only where that is asked for. */
function isBiometryWelcome() {
  // Taken from the store at the moment of the call, so a prompt that starts after a wait goes by
  // the current state and not by that of an earlier render.
  const state = store.getState();
  return state.persist.persistSession.useBiometry && isAccessCodeDue(state);
}

/** The entering of the app, by its access code or by what may stand in for that. */
export function useCodeEntry() {
  const navigation = useSignInNavigation();
  // A first guess until askSensor answers; an empty answer then takes the key off the pad.
  const [sensor, setSensor] = useState<BiometryTypes>('TouchID');
  const prompting = useSingleStep();

  // Another screen may have come to the front during a wait, and then nothing is replaced.
  const openPassword = () => {
    if (navigation.isFocused()) navigation.replace('LoginWithPassword');
  };
  const { attempts, entering, pad } = useStoredCodeEntry({
    goOn: () => enterUnlessAbsent(() => enter('code')),
    openPassword,
    lastWords: 'Превышено количество попыток ввода кода доступа. Войдите по паролю',
  });

  const enterByBiometry = () => {
    if (!isBiometryWelcome()) return;
    prompting.run(async () => {
      const { biometryTypes, successTest } = await askSensor(true);
      setSensor(biometryTypes);
      if (successTest) entering.run(() => enterUnlessAbsent(() => enter('biometry')));
    });
  };

  const offerBiometry = useEffectEvent(async (isShown: () => boolean) => {
    const { biometryTypes } = await askSensor();
    setSensor(biometryTypes);
    if (biometryTypes && isShown()) enterByBiometry();
  });
  // Reduced to a boolean so that a wrong code, say from 3 attempts to 2, does not run the effect
  // and prompt again.
  const hasCode = attempts !== undefined;
  useEffect(() => {
    if (hasCode) return whileWanted((isWanted) => offerBiometry(isWanted));
  }, [hasCode]);

  return {
    attempts,
    pad,
    sensor,
    enterByBiometry,
    forgetCode: () => entering.run(() => replaceForgottenCode(openPassword)),
  };
}
