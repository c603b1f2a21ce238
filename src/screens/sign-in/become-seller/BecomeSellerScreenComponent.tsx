/*
 * Draws the seller application form and keeps no state of its own: values come in as props and
 * each change goes back through a callback. The caller therefore has to feed the new text back, or
 * the fields stay as they were. Closing is tied to the popup name CANCEL_BECOMING_SELLER, the same
 * one the caller hands to its question before going back.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { TextWithLink } from '@/components/text/TextWithLink';
import { CancelBecomingSellerPopup } from '../popups/CancelBecomingSellerPopup';

/**
 * Errors arrive already decided; nothing is validated here.
 */
interface BecomeSellerScreenComponentProps {
  fullName: string;
  /**
   * Gets the text as typed; any formatting is up to the caller, who returns the result as
   * fullName.
   */
  onFullNameChange: (text: string) => void;
  isFullNameError: boolean;
  /**
   * Limits the name field alone; the email and the comment are passed no limit.
   */
  maxInputLength: number;
  email: string;
  onEmailChange: (text: string) => void;
  /**
   * Marks the field on its own, so it can be true while emailErrorMessage is empty.
   */
  isEmailError: boolean;
  /** Empty when there is nothing to say. */
  emailErrorMessage: string;
  comment: string;
  onCommentChange: (text: string) => void;
  /**
   * Colours both the field and the number in its counter.
   */
  isCommentError: boolean;
  /**
   * Shown as given, not counted here, so it has to be kept in step with comment.
   */
  commentLength: number;
  /**
   * Just the second number of the counter, as in "12 из 100" for a limit of 100. The field accepts
   * longer text, which lets the user paste and then shorten it.
   */
  maxCommentLength: number;
  onConsentPress: () => void;
  /**
   * Called on each press, as the button is not disabled for an incomplete form; the checks belong
   * to the caller.
   */
  handlerSubmit: () => void;
  /**
   * The base from which the ids of the inner elements are built.
   */
  testID?: string;
}

export const BecomeSellerScreenComponent = ({
  fullName,
  onFullNameChange,
  isFullNameError,
  maxInputLength,
  email,
  onEmailChange,
  isEmailError,
  emailErrorMessage,
  comment,
  onCommentChange,
  isCommentError,
  commentLength,
  maxCommentLength,
  onConsentPress,
  handlerSubmit,
  testID,
}: BecomeSellerScreenComponentProps) => (
  <ScreenWrapper
    closingPopup={
      <CancelBecomingSellerPopup testID={testId(testID, 'CancelBecomingSellerPopup')} />
    }
    closingPopupName={POPUP_NAMES.CANCEL_BECOMING_SELLER}
    headerTitle="Стать продавцом"
    hideBackButton
    mainTitle="Заполни заявку."
    testID={testID}
  >
    <FormPage>
      <TextInputDynamic
        autoCapitalize="words"
        fieldTitle="Фамилия, имя и отчество"
        isError={isFullNameError}
        maxLength={maxInputLength}
        onChangeText={onFullNameChange}
        testID={testId(testID, 'FullName')}
        value={fullName}
      />
      <View>
        <TextInputDynamic
          autoCapitalize="none"
          autoCorrect={false}
          fieldTitle="Email"
          isError={isEmailError}
          keyboardType="email-address"
          onChangeText={onEmailChange}
          testID={testId(testID, 'Email')}
          value={email}
        />
        {emailErrorMessage ? (
          <TextStyled aria-live="polite" style={styles.error} testID={testId(testID, 'EmailError')}>
            {emailErrorMessage}
          </TextStyled>
        ) : null}
      </View>
      <View>
        <TextInputDynamic
          fieldTitle="Комментарий"
          isError={isCommentError}
          multiline
          numberOfLines={5}
          onChangeText={onCommentChange}
          scrollEnabled={false}
          testID={testId(testID, 'Comment')}
          value={comment}
        />
        <TextStyled
          style={[styles.counter, styles.counterPlace]}
          testID={testId(testID, 'CommentLength')}
        >
          <TextStyled style={[styles.counter, isCommentError ? styles.tooLong : styles.length]}>
            {commentLength}
          </TextStyled>
          {` из ${maxCommentLength}`}
        </TextStyled>
      </View>
      <TextWithLink
        link="согласие на обработку персональных данных."
        onPress={onConsentPress}
        testID={testId(testID, 'Consent')}
        text="Отправляя заявку, даю"
      />
      <ButtonOneTap
        onPress={handlerSubmit}
        testID={testId(testID, 'SubmitButton')}
        title="Отправить заявку"
      />
    </FormPage>
  </ScreenWrapper>
);

/**
 * In a style array the later entry wins, so length or tooLong replaces the gray of counter for the
 * typed number, while the rest of the counter stays gray. The counter lies over the comment field,
 * and pointerEvents "none" lets touches there reach the input.
 */
const styles = StyleSheet.create({
  error: { marginTop: 4, marginHorizontal: 16, fontSize: 12, color: colors.red },
  counter: { fontSize: 12, color: colors.gray },
  counterPlace: { position: 'absolute', top: 8, right: 16, pointerEvents: 'none' },
  length: { color: colors.blue },
  tooLong: { color: colors.red },
});
