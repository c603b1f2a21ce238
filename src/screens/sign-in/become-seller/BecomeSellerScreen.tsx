/*
 * Holds the state of the seller application form and decides when it may be sent; the drawing is
 * left to BecomeSellerScreenComponent. Typed text is formatted on its way into the state, and
 * findFaults judges that state on each render. Name and email faults are shown after a press on
 * the button, while a comment fault shows at once.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { formatEmail, formatToCyrillic } from '@/components/text/textFormatters';
import { useSignInNavigation } from '../routes';
import { findFaults, MAX_COMMENT_LENGTH, MAX_INPUT_LENGTH, sendApplication } from './application';
import { BecomeSellerScreenComponent } from './BecomeSellerScreenComponent';

/** The application of somebody who isn't a seller yet. */
export function BecomeSellerScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_BECOMING_SELLER);
  const [fullName, setFullName] = useState('');
  const [email, setEmail] = useState('');
  const [comment, setComment] = useState('');
  // Separate from the faults below, so that an untouched form is not red from the start.
  const [isFullNameError, setFullNameError] = useState(false);
  const [isEmailError, setEmailError] = useState(false);

  const application = { fullName, email, comment };
  const faults = findFaults(application);

  // The event is tracked for refused attempts too, as it precedes the checks. A missing field
  // brings a message, but it is the three error flags that stop the sending.
  const submit = () => {
    trackEvent('Auth', 'seller_request_send');
    Keyboard.dismiss();
    setFullNameError(faults.isFullNameError);
    setEmailError(faults.isEmailError);
    if (faults.isIncomplete) dispatch(showErrorMessageAction('Добавь обязательную информацию'));
    if (faults.isFullNameError || faults.isEmailError || faults.isCommentError) return;
    sendApplication(application);
  };

  // An empty email is marked after a press but gets no text about its format, since that text
  // needs something typed.
  return (
    <BecomeSellerScreenComponent
      comment={comment}
      commentLength={comment.length}
      email={email}
      emailErrorMessage={isEmailError && email ? 'Недействительный формат email' : ''}
      fullName={fullName}
      handlerSubmit={submit}
      isCommentError={faults.isCommentError}
      isEmailError={isEmailError}
      isFullNameError={isFullNameError}
      maxCommentLength={MAX_COMMENT_LENGTH}
      maxInputLength={MAX_INPUT_LENGTH}
      onCommentChange={setComment}
      onConsentPress={() =>
        navigation.navigate('Document', { mainTitle: 'Согласие на обработку данных' })
      }
      onEmailChange={(text) => {
        // Typing takes the mark away until the next press, even if the new text is still wrong.
        setEmailError(false);
        setEmail(formatEmail(text));
      }}
      onFullNameChange={(text) => {
        setFullNameError(false);
        setFullName(formatToCyrillic(text));
      }}
      testID="BecomeSellerScreen"
    />
  );
}
