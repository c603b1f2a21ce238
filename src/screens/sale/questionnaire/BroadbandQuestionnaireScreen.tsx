/*
 * Asks the client one question about home internet and sends the chosen answer with the data of
 * the sale. Question, options and choice live in the `broadbandOffers` slice; the options are
 * fetched on mount, and the choice is cleared on unmount. Sending and skipping both go through
 * `send`, which differs in one point: a failed answer keeps the seller here with an error, while a
 * skip ends the sale in either case.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { failIfRefused, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { useBackKey } from '@/app/navigation/useBackKey';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { RadioButton } from '@/components/controls/RadioButton';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { type BroadbandAnswerOption, setSelectedAnswer } from '../model/broadbandOffersSlice';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { useSaleEnd } from '../shared/startSale';
import { broadbandOfferOf, isOffered, SKIP } from './broadbandOffer';
import { fetchAnswerOptions } from './loadQuestionnaire';

const SCREEN = 'BroadbandQuestionnaireScreen';

/**
 * Turns the request into a plain yes or no. The second handler catches a request that failed as
 * well as a refusal raised by `failIfRefused`, so `send` needs no `try` around it.
 */
const isTaken = (offer: object) =>
  apiCatalogue.broadBandQuestionnaireApi
    .sendBroadbandQuestionnaire(offer)
    .then(failIfRefused)
    .then(
      () => true,
      () => false,
    );

/** The one question about home internet. With its answer, or without, the sale ends. */
export function BroadbandQuestionnaireScreen() {
  const dispatch = useAppDispatch();
  const sale = useSale();
  const endSale = useSaleEnd();
  const { height } = useWindowDimensions();
  // Tells the two kinds of sale apart in every analytics event of this screen.
  const label = useSaleData(({ mnp }) => (mnp ? 'mnp' : 'sell'));
  const seller = useAppSelector(({ user }) => user.userProfile);
  const { questionText, answerOptions, isAnswerOptionsLoading, selectedOption } = useAppSelector(
    ({ broadbandOffers }) => broadbandOffers,
  );
  useEffect(() => {
    fetchAnswerOptions();
    // The next client finds no answer chosen.
    return () => void dispatch(setSelectedAnswer(null));
  }, [dispatch]);

  const send = (answer: BroadbandAnswerOption) =>
    underLoader(async () => {
      // The sale may already be over when this runs, for instance after a repeated press; then
      // nothing is sent or counted.
      if (!sale.isRunning()) return;
      // Counted before the request, so a skip is recorded even when sending it fails.
      if (answer === SKIP) trackEvent('Broadband_offers', 'skip_questionnaire', label);
      const offer = broadbandOfferOf(sale.sellSimClientData(), seller, answer.id);
      // Without the client's address, name or the seller's data there is no offer, and no request
      // is made. A real answer then shows the error, but `SKIP` still ends the sale. Since the
      // sale can end during this wait, `isRunning` is asked once more before `endSale`.
      const isSent = offer !== undefined && (await isTaken(offer));
      if (isSent) trackEvent('Broadband_offers', 'send_questionnaire', label, answer.text);
      // Skipping is the only way out, so it leads out whatever became of it.
      if (!isSent && answer !== SKIP) dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
      else if (sale.isRunning()) endSale();
    });
  const skipQuestionnaire = () => send(SKIP);
  // The back key skips the question instead of returning to the previous step, just as the button
  // in the header does.
  useBackKey(skipQuestionnaire);
  // With nothing chosen the seller only gets a message; no request is made.
  const submit = () =>
    selectedOption
      ? send(selectedOption)
      : dispatch(showErrorMessageAction('Выбери вариант ответа'));

  // Kept apart from the page so that the foot can be left out while the options load. The header
  // button and the back key still skip during that time.
  const buttons = (
    <>
      <ButtonOneTap onPress={submit} testID={testId(SCREEN, 'Submit')} title="Отправить" />
      <ButtonOneTap
        onPress={skipQuestionnaire}
        testID={testId(SCREEN, 'Skip')}
        title="Пропустить"
        type="secondary"
      />
    </>
  );

  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="Опрос"
      hideBackButton
      rightButtonAction={skipQuestionnaire}
      testID={SCREEN}
    >
      <FormPage foot={!isAnswerOptionsLoading && buttons}>
        {questionText ? (
          <TextStyled accessibilityRole="header" style={styles.question} title>
            {questionText}
          </TextStyled>
        ) : null}
        {isAnswerOptionsLoading ? (
          <Loader containerStyle={{ marginTop: height / 10 }} showLoader />
        ) : (
          <View accessibilityRole="radiogroup" style={styles.answers}>
            {answerOptions.filter(isOffered).map((option) => (
              <RadioButton
                isActive={option.id === selectedOption?.id}
                key={option.id}
                name={option.text}
                onPress={() => dispatch(setSelectedAnswer(option))}
                style={styles.answer}
                testID={`${SCREEN}.RadioButton.${option.id}`}
              />
            ))}
          </View>
        )}
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  question: { marginTop: 16, fontFamily: fonts.KumraDisplaySerifWebSHORTbold },
  answers: { gap: 8 },
  answer: { minHeight: 56, paddingHorizontal: 16, borderWidth: 1, borderRadius: 10 },
});
