/*
 * Switches between two views of one value, the portal login in the store. With a login it shows
 * the name and a button to drop it, without one a row that opens the sign-in screen and a hint
 * below. No result comes back through props or navigation: the store changes, and the selector has
 * the form drawn again.
 */
import { Image, Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { emptyPortalAccount } from '@/api/portalAccount';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { useSignInNavigation } from '../routes';

interface QivLoginFormProps {
  /** The seller's outlet wants the account. */
  isMonobrand: boolean;
  /**
   * Only passed on to the sign-in screen, which sends it along with the login and password.
   */
  phoneNumber: string;
  /**
   * Laid over the hint's own grey, so the caller can give it another colour when a missing account
   * has to stand out.
   */
  loginSelectorHintStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** Shows the account of the training portal, and lets the seller add one or drop it. */
export function QivLoginForm({
  isMonobrand,
  phoneNumber,
  loginSelectorHintStyle,
  testID,
}: QivLoginFormProps) {
  const navigation = useSignInNavigation();
  // The login alone decides which view is drawn; the tokens kept beside it are not looked at.
  const login = useAppSelector(({ persist }) => persist.qivCredentials.login);

  // `push` puts the sign-in screen on top and leaves the questionnaire mounted beneath, so
  // `goBack` there returns to the same form.
  const enter = () => {
    navigation.push('LoginQIVScreen', { phoneNumber });
    trackEvent('Auth', 'insert_qiv_info');
  };
  // Acts at once, without asking. The form turns back to the entry row as soon as the store has no
  // login.
  const drop = () => {
    emptyPortalAccount();
    trackEvent('Auth', 'delete_qiv_info');
  };

  return (
    <View style={styles.block} testID={testID}>
      <View style={styles.question}>
        <Image source={icons.RocketBlackIcon} />
        <TextStyled style={styles.text}>
          {'У тебя есть учетная запись на портале\nобучения Qiv?'}
        </TextStyled>
      </View>
      {login ? (
        <View style={styles.row}>
          <TextStyled numberOfLines={1} style={styles.text} testID={testId(testID, 'Login')}>
            {login}
          </TextStyled>
          <Pressable
            accessibilityLabel="Удалить учетную запись"
            accessibilityRole="button"
            onPress={drop}
            style={({ pressed }) => [styles.drop, pressed && styles.pressed]}
            testID={testId(testID, 'Clear')}
          >
            <Image source={icons.CloseBlackIcon} />
          </Pressable>
        </View>
      ) : (
        <>
          <Pressable
            accessibilityRole="button"
            onPress={enter}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            testID={testId(testID, 'Selector')}
          >
            <TextStyled style={styles.text}>Ввести учетную запись портала Qiv</TextStyled>
            <Image source={icons.ChevronRightBlackIcon} />
          </Pressable>
          <TextStyled style={[styles.hint, loginSelectorHintStyle]} testID={testId(testID, 'Hint')}>
            {isMonobrand ? 'Укажи, чтобы зарегистрироваться' : 'Укажи, если есть логин и пароль'}
          </TextStyled>
        </>
      )}
    </View>
  );
}

/**
 * `text` takes the width that is left, which moves the icon or button to the right edge and gives
 * a long login a bound to be cut at. The drop button's 44 with a padding of 4 above and below
 * makes 52, so `minHeight` keeps the entry row, which has no such button, about as high.
 */
const styles = StyleSheet.create({
  block: { gap: 8 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderColor: colors.veryLightGray2,
  },
  drop: { alignItems: 'flex-end', justifyContent: 'center', width: 44, height: 44 },
  pressed: { opacity: 0.5 },
  hint: { color: colors.gray },
});
