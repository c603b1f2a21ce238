/*
 * Tells how a sale has ended, from the summary that the request screen left in the sale record,
 * and offers the ways out of it. One registered card is enough for the sale to count as sold. The
 * plain finish may then lead to the broadband question, a hand-out can also mark its order as
 * completed, and the home-internet button leaves for a new order. A completion that fails is told
 * through the store, so the message does not depend on this screen being open.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { failIfRefused } from '@/api/requestParts';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons, indexKey } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { shownNumber } from '@/components/text/textFormatters';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { usePelorinCheckContext } from '@/screens/home-internet/shared/PelorinCheckContext';
import { PelorinCheckResult } from '@/screens/home-internet/shared/PelorinCheckResult';
import { CHECK_ADVICE, prepareErrorMessage, SENT_FOR_CHECK } from '../model/saleSummary';
import { useSaleData } from '../model/sellSimClientDataContext';
import { useBroadbandQuestion } from '../questionnaire/useBroadbandQuestion';
import { useSaleEnd } from '../shared/startSale';
import { HomeInternetButton } from './HomeInternetButton';
import { ErrorBox } from './SimStatusCard';

const ID = 'SimSalesResult';

/**
 * Can claim that the sale went through, because `completeOrder` is called only when `isSold` is
 * true.
 */
const NOT_COMPLETED = 'Продажа оформлена, но заказ не удалось отметить выданным';

/** The sale ends either way; the seller has to know why its order may still be in the list. */
async function completeOrder() {
  // Read before the first `await`, so a later change of the current order does not alter which one
  // is completed.
  const id = store.getState().orders.currentOrder?.id ?? '';
  // Taken before the request, so that a failure can be matched with the session it was sent in.
  const isSameSession = await rememberSession();
  try {
    // An answer that refuses ends in the same `catch` as a request that fails.
    failIfRefused(await apiCatalogue.orders.putOrdersIdCompleted({ id }));
  } catch {
    // Why a session has ended is told already.
    if (await isSameSession()) store.dispatch(showErrorMessageAction(NOT_COMPLETED));
  }
}

/** How a sale has ended. */
export const SimSalesResult = withExitOnBack(function SimSalesResult() {
  const endSale = useSaleEnd();
  const { askOr } = useBroadbandQuestion();
  const { checkState } = usePelorinCheckContext();
  const isHandOut = useSaleData(({ isInternetOrders }) => isInternetOrders);
  const summary = useSaleData(({ resultScreenData }) => resultScreenData);
  // Without a summary the counts are 0 and the page tells of a failure.
  const { successSimCount = 0, unsuccessSimCount = 0, simErrors = [] } = summary ?? {};
  // With 1 success and 2 failures this is true: the title tells of the success, and a second
  // heading counts the 2.
  const isSold = successSimCount > 0;
  // Beside a success, a card that failed without a word must not go unnoticed.
  const showsFailed = simErrors.length > 0 || (isSold && unsuccessSimCount > 0);

  const finishService = () =>
    underLoader(async () => {
      // A failed request is caught inside `completeOrder`, so the sale ends after it all the same.
      // With no card registered the order is left uncompleted and only the sale ends.
      if (isSold) await completeOrder();
      endSale();
    });
  // Nothing leads back here, and an order that stays open would be handed out once more.
  const leaveForHomeInternet = () => {
    // Not awaited, so the home-internet order opens at once while the request goes on. With 2
    // successes and 1 failure the order stays open, since one of its cards is still not
    // registered.
    if (isHandOut && isSold && unsuccessSimCount === 0) completeOrder();
  };

  // The heading takes its number from the count and the boxes come from the errors, so 1 failure
  // without a message gives a heading and no box. If nothing was sold and there are no errors
  // either, the heading is left out, and the title and the advice to contact support say it all.
  return (
    <ScreenWrapper headerTitle="Результат продажи" hideButtons testID={ID}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Image
          resizeMode="contain"
          source={isSold ? icons.SuccessIcon : icons.SmthWentWrongIcon}
          style={[styles.picture, showsFailed && styles.smallPicture]}
        />
        <TextStyled accessibilityRole="header" style={styles.title} title>
          {isSold ? SENT_FOR_CHECK : 'Не удалось оформить договор'}
        </TextStyled>
        {isSold && <TextStyled style={styles.text}>{CHECK_ADVICE}</TextStyled>}
        {showsFailed && (
          <TextStyled accessibilityRole="header" style={styles.failed} title>
            {`Не удалось зарегистрировать продажу ${unsuccessSimCount}\u00a0SIM:`}
          </TextStyled>
        )}
        {simErrors.map(({ msisdn, message }, index) => (
          <ErrorBox
            key={indexKey(index)}
            text={`${shownNumber(msisdn)}: ${prepareErrorMessage(message)}`}
          />
        ))}
        {!isSold && (
          <TextStyled style={styles.text}>
            Свяжись со службой поддержки и повтори оформление договора.
          </TextStyled>
        )}
        {checkState && (
          <PelorinCheckResult checkState={checkState} testID={testId(ID, 'PelorinCheckResult')} />
        )}
      </ScrollView>
      <View style={styles.buttons}>
        <HomeInternetButton onLeave={leaveForHomeInternet} testID={testId(ID, 'PelorinButton')} />
        {isHandOut && (
          <ButtonOneTap
            buttonStyle={styles.button}
            onPress={finishService}
            testID={testId(ID, 'FinishServiceButton')}
            title="Завершить обслуживание"
            type="secondary"
          />
        )}
        <ButtonOneTap
          buttonStyle={styles.button}
          onPress={() => askOr(endSale, isSold)}
          testID={testId(ID, 'FinishButton')}
          title="Завершить"
          type="secondary"
        />
      </View>
    </ScreenWrapper>
  );
});

/**
 * `flexGrow` lets short content sit in the middle, while a long list of errors still scrolls.
 * `smallPicture` comes after `picture` in the style array, so its size takes effect.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: 12, padding: HORIZONTAL_PAGE_PADDING },
  picture: { alignSelf: 'center' },
  // The cards that failed must be seen on a low screen too, without scrolling.
  smallPicture: { width: 72, height: 72 },
  title: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, lineHeight: 25, textAlign: 'center' },
  text: { fontSize: 14, textAlign: 'center' },
  failed: { marginTop: 4, fontSize: 15, textAlign: 'center' },
  buttons: { paddingHorizontal: HORIZONTAL_PAGE_PADDING, paddingTop: 8, paddingBottom: 12 },
  button: { alignSelf: 'stretch', marginBottom: 0 },
});
