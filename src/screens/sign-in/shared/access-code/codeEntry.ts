/*
 * Drives the entry of the stored access code, with biometry as a second way in. On mount it looks
 * up the code and the remaining attempts; after that a full entry is checked by itself. A right
 * code or a successful prompt ends in enter, while a missing code or used-up attempts lead through
 * signInAnew to the password. Two single-step guards, one for entering and one for prompting, are
 * shared by the handlers.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { BiometryTypes } from '@/api/device/biometry';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { useSignInNavigation } from '../../routes';
import { ALL_ATTEMPTS, attemptsLeft, CODE_LENGTH, storedCode, tryCode } from './accessCode';
import { enter, replaceForgottenCode, signInAnew } from './entrance';
import { askSensor } from './sensor';
import { useSingleStep } from './singleStep';

/** Biometry stands in for the code only where that is asked for. */
function isBiometryWelcome() {
  const { app, persist } = store.getState();
  // A user who is already authenticated and has no pinReenterNeeded gets no prompt, even with
  // useBiometry switched on.
  const isCodeDue = !persist.isAuthenticated || app.pinReenterNeeded === true;
  return persist.persistSession.useBiometry && isCodeDue;
}

/** The entering of the access code, with all that may come of it. */
export function useCodeEntry() {
  const navigation = useSignInNavigation();
  const [code, setCode] = useState('');
  const [isWrong, setWrong] = useState(false);
  /** Not known until the stored code has been looked up: there may be none. */
  const [attempts, setAttempts] = useState<number>();
  const [sensor, setSensor] = useState<BiometryTypes>('TouchID');
  const entering = useSingleStep();
  const prompting = useSingleStep();

  const openPassword = () => {
    // This runs after asynchronous work, when the user may have moved on; the replace must not act
    // from a screen that has lost the focus.
    if (navigation.isFocused()) navigation.replace('LoginWithPassword');
  };
  const giveUp = async () => {
    await signInAnew(openPassword);
    store.dispatch(
      showErrorMessageAction('Превышено количество попыток ввода кода доступа. Войдите по паролю'),
    );
  };

  const enterByBiometry = () => {
    if (!isBiometryWelcome()) return;
    prompting.run(async () => {
      const { biometryTypes, successTest } = await askSensor(true);
      setSensor(biometryTypes);
      if (successTest) entering.run(() => enter('biometry'));
    });
  };

  const open = useEffectEvent(async (isShown: () => boolean) => {
    // Started before the storage is read so that the two waits overlap. An early return may leave
    // it unawaited, which does no harm because askSensor catches its own failures.
    const answer = askSensor();
    const [stored, remaining] = await Promise.all([storedCode(), attemptsLeft()]);
    if (!isShown()) return;
    if (stored === undefined) return signInAnew(openPassword);
    if (remaining <= 0) return giveUp();
    setAttempts(remaining);
    const { biometryTypes } = await answer;
    setSensor(biometryTypes);
    if (biometryTypes && isShown()) enterByBiometry();
  });
  useEffect(() => {
    let isShown = true;
    open(() => isShown);
    return () => {
      isShown = false;
    };
  }, []);

  const check = async (entered: string) => {
    // While the attempts are unknown the full 3 are passed, and tryCode takes the smaller number:
    // with 2 stored, a wrong code stores 1 and answers 1.
    const verdict = await tryCode(entered, attempts ?? ALL_ATTEMPTS);
    if (verdict === 'right') return enter('code');
    if (verdict === 'none stored') return signInAnew(openPassword);
    setWrong(true);
    setAttempts(verdict);
    if (verdict === 0) await giveUp();
  };

  return {
    code,
    isWrong,
    attempts,
    sensor,
    enterByBiometry,
    forgetCode: () => entering.run(() => replaceForgottenCode(openPassword)),
    /** While a code is being checked no other is taken; after a wrong one the next begins anew. */
    addDigit: (digit: string) => {
      if (entering.isRunning()) return;
      // A digit after "12" gives three digits, but "5" after a full "1234" gives just "5".
      const entered = code.length < CODE_LENGTH ? code + digit : digit;
      setCode(entered);
      setWrong(false);
      if (entered.length === CODE_LENGTH) entering.run(() => check(entered));
    },
    deleteDigit: () => {
      // A wrong code cannot be shortened; it stays whole until the next digit replaces it.
      if (!isWrong && !entering.isRunning()) setCode(code.slice(0, -1));
    },
  };
}
