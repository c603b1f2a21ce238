/*
 * Asks for the stored access code before a new one may be set. The entry hook counts the attempts
 * and calls back on the outcome: a right code leads on to `SetNewPinScreen`, while used-up
 * attempts lead to the password. Closing the page returns to the settings with the code unchanged.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { reset } from '@/app/navigation/navigationService';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { AttemptsLeft } from '@/screens/sign-in/shared/access-code/AttemptsLeft';
import { restoreAttempts } from '@/screens/sign-in/shared/access-code/accessCode';
import { CodePad } from '@/screens/sign-in/shared/access-code/CodePad';
import { useStoredCodeEntry } from '@/screens/sign-in/shared/access-code/storedCodeEntry';

const TEST_ID = 'ConfirmCurrentPinScreen';

/** Only who knows the access code may change it. */
export function ConfirmCurrentPinScreen() {
  const navigation = useSellerNavigation();
  const { attempts, pad } = useStoredCodeEntry({
    goOn: () => {
      restoreAttempts();
      // `replace` drops this screen from the stack, so going back from the new code does not ask
      // for the old one again. A seller who has left meanwhile stays where they are.
      if (navigation.isFocused()) navigation.replace('SetNewPinScreen');
    },
    // In place of the tabs, so that nothing of the work lies beneath.
    openPassword: () => reset('LoginWithPassword'),
    lastWords: 'Превышено количество попыток ввода кода доступа. Войди по паролю.',
  });

  // Without a known count of attempts there is no pad, so no code can be entered yet.
  if (attempts === undefined) return <ScreenWrapper hideButtons testID={TEST_ID} />;

  return (
    <ScreenWrapper
      headerTitle=""
      hideBackButton
      mainTitle="Введи текущий код"
      rightButtonAction={() => navigation.popTo('PersonalAreaScreen', undefined, { merge: true })}
      testID={TEST_ID}
    >
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.page}>
        <CodePad {...pad} testID={testId(TEST_ID, 'PinComponent')} />
        <AttemptsLeft attempts={attempts} testID={testId(TEST_ID, 'AttemptsLeft')} />
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, paddingBottom: 16 } });
