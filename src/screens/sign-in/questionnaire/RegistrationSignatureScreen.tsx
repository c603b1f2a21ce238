/*
 * Takes the filled questionnaire from the route, waits for a readable signature and sends both
 * through `registerSeller`. The outcome decides the way on: a success or an unconfirmed number
 * replaces all the routes, while a refusal stays here for another try. The signature input's
 * callbacks set the flag that `send` reads.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SignatureInput } from '@/components/signature/SignatureInput';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { CancelAuthPopup } from '../popups/CancelAuthPopup';
import { type SignInRoutes, useSignInNavigation } from '../routes';
import { registerSeller } from './registration';

const SCREEN = 'RegistrationSignatureScreen';

/** A new seller signs the questionnaire, which sends it. */
export function RegistrationSignatureScreen() {
  const navigation = useSignInNavigation();
  // The answers travel as route parameters and have no fallback here, so the screen must be opened
  // with all of them.
  const { params: seller } = useRoute<RouteProp<SignInRoutes, 'RegistrationSignature'>>();
  // False until the input calls a drawing readable, and false again when it reports an error, so
  // neither an untouched nor an illegible pad is sent.
  const [isReadable, setReadable] = useState(false);

  const send = async (signature: string) => {
    if (!isReadable) return;
    const outcome = await registerSeller(seller, signature);
    // Without an outcome there is nowhere to go. A seller who has left meanwhile must not be
    // thrown out of the screen opened since by a late reset.
    if (!outcome || !navigation.isFocused()) return;
    // Nothing leads back to the questionnaire: it has been sent, or has to be begun anew.
    const next = {
      registered: 'SuccessfulRegistration',
      'number not confirmed': 'Authorization',
    } as const;
    // `next` has no entry for 'refused', and this check also narrows the type for the lookup.
    // 'number not confirmed', for one, leaves `Authorization` as the only route.
    if (outcome !== 'refused') navigation.reset({ index: 0, routes: [{ name: next[outcome] }] });
  };

  return (
    <ScreenWrapper
      backButton
      centeredMainTitle={false}
      closingPopup={<CancelAuthPopup testID={testId(SCREEN, 'CancelAuthPopup')} />}
      closingPopupName={POPUP_NAMES.CANCEL_AUTHORIZATION}
      disableTouchable
      headerTitle="Регистрация"
      mainTitle="Подпиши анкету"
      testID={SCREEN}
    >
      <View style={styles.page}>
        <TextStyled>
          Поставь подпись как в паспорте пальцем внутри рамки. В дальнейшем она будет добавляться
          при подписании документов.
        </TextStyled>
        <SignatureInput
          action={send}
          buttonText="Отправить анкету"
          emptySignatureText="Нужна подпись продавца"
          errorText={'Подпись неразличима.\nПопробуй еще раз.'}
          setSignatureError={() => setReadable(false)}
          setSignatureSuccess={() => setReadable(true)}
          testID={testId(SCREEN, 'SignatureInput')}
          upperText=""
        />
      </View>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
