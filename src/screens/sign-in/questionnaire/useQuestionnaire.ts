/*
 * Holds the state of the seller's form and carries it from typing to the signature. Typed text
 * passes through change, which formats and stores it; leaving the outlet field starts the outlet
 * check, and sign joins that check if it is still running, then judges the answers. Mistakes are
 * kept apart from the answers and merged with the outlet's own error on return. The photo and the
 * portal credentials are read from the store at the time of signing.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { checkKumraNumber } from '@/api/tokenClaims';
import { useLoaded } from '@/api/useLoaded';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppDispatch, useAppSelector } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';
import { useFormState } from '@/components/fields/formState';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { useSignInNavigation } from '../routes';
import {
  formats,
  isUnfinished,
  noAnswers,
  type Question,
  questions,
  registrationOf,
  wrongAnswers,
} from './answers';
import { useOutletCheck } from './useOutletCheck';

/** The questionnaire while it is filled in, up to its signature. */
export function useQuestionnaire() {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  const phoneNumber = useAppSelector(({ persist }) => persist.phoneNumber);
  // Counts as false until a result is there, so an outlet that pays a bonus asks for another
  // number meanwhile.
  const isOwnNumberKumra = useLoaded(phoneNumber, checkKumraNumber).last ?? false;
  const outlet = useOutletCheck(phoneNumber);
  const { check, forget } = outlet;

  const answers = useFormState(() => noAnswers);
  const [wrong, setWrong] = useState<Partial<Record<Question, boolean>>>({});
  const [isAccountMissed, setAccountMissed] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const fields = useRef<Partial<Record<Question, FieldHandle | null>>>({});

  // A photo from an earlier questionnaire may show somebody else.
  useEffect(() => {
    dispatch(savePhotoAction(undefined));
  }, [dispatch]);

  // What was missed for one outlet is no fault in another one.
  if (isAccountMissed && !outlet.channel.needsPortalAccount) setAccountMissed(false);

  const setRight = (question: Question) =>
    setWrong((known) => (known[question] ? { ...known, [question]: false } : known));

  const change = (question: Question, text: string) => {
    const answer = formats[question](text);
    answers.set((known) => ({ ...known, [question]: answer }));
    // Drops a running check, so that an answer about the old code can't mark the new one.
    if (question === 'outletCode') forget();
    // A bonus number keeps its mark while it is incomplete: nine digits leave it, the tenth
    // removes it, and so does emptying the field. Other fields lose theirs at the first change.
    if (question !== 'phoneNumberBonus' || !isUnfinished(answer)) setRight(question);
  };

  const leave = (question: Question) => {
    answers.set((known) => ({ ...known, [question]: known[question].trimEnd() }));
    if (question !== 'outletCode') return;
    const { outletCode } = answers.get();
    if (outletCode) check(outletCode);
    else setRight(question);
  };

  const goOnFrom = (question: Question) => {
    const following = questions.slice(questions.indexOf(question) + 1);
    // Skips fields that aren't mounted: without the bonus field, the outlet code leads straight to
    // the e-mail.
    const next = following.find((one) => fields.current[one]);
    if (next) fields.current[next]?.focus();
    else Keyboard.dismiss();
  };

  const sign = async () => {
    Keyboard.dismiss();
    const { outletCode } = answers.get();
    setChecking(true);
    const answer = outletCode ? await check(outletCode) : undefined;
    setChecking(false);
    // Tells a dropped answer from an empty code. If 1042 is edited during the wait, signing stops
    // silently; an empty code goes on, to be marked as a mistake.
    const isOutdated = outletCode !== '' && !answer;
    if (isOutdated || !navigation.isFocused()) return;

    // Prefers the fresh answer, because outlet still holds the values of the render in which this
    // function was made.
    const { needsPortalAccount, paysDealerBonus } = answer?.channel ?? outlet.channel;
    const { access_token } = store.getState().persist.qivCredentials;
    const isAccountMissing = needsPortalAccount && !access_token;
    const mistakes = wrongAnswers(answers.get(), paysDealerBonus && !isOwnNumberKumra);
    setWrong(mistakes);
    setAccountMissed(isAccountMissing);
    if (isAccountMissing) {
      dispatch(showErrorMessageAction('Требуется указать учетную запись на портале обучения Qiv'));
    }

    // A closed outlet isn't among the mistakes but takes the focus like one. An unknown outcome
    // does neither, yet it doesn't open the signature either.
    const isClosed = answer?.outcome === 'closed';
    const firstMistake = questions.find(
      (question) => mistakes[question] || (question === 'outletCode' && isClosed),
    );
    if (firstMistake) {
      fields.current[firstMistake]?.focus();
    } else if (!isAccountMissing && answer?.outcome === 'open') {
      const { avatarId } = store.getState().user;
      navigation.push(
        'RegistrationSignature',
        registrationOf(answers.get(), phoneNumber, avatarId),
      );
    }
  };

  return {
    phoneNumber,
    answers,
    wrong: { ...wrong, outletCode: wrong.outletCode || outlet.isWrong },
    outletAddress: outlet.address,
    needsPortalAccount: outlet.channel.needsPortalAccount,
    isAccountMissed,
    /** Where the dealer bonus goes, when there is one. */
    bonusTo: outlet.channel.paysDealerBonus && (isOwnNumberKumra ? 'own number' : 'another number'),
    isChecking,
    sign,
    handlersOf: (question: Question) => ({
      onBlur: () => leave(question),
      onChangeText: (text: string) => change(question, text),
      onSubmitEditing: () => goOnFrom(question),
      // React passes null when the field unmounts, which is what lets goOnFrom skip it.
      ref: (field: FieldHandle | null) => {
        fields.current[question] = field;
      },
      returnKeyType: 'next' as const,
      submitBehavior: 'submit' as const,
    }),
  };
}
