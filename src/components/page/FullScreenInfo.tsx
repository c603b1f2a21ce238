/*
 * Lays out a screen that reports one state: a picture and up to five texts in the middle, then
 * free content and buttons at the bottom, all inside `ScreenWrapper`. The texts go through one
 * list, from which empty entries are skipped at drawing, so a caller gives just what applies.
 * Picture and texts share a scroller, while the buttons stay outside it and remain in sight. It
 * keeps no state; presses go straight to the callbacks the caller hands in.
 */
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import type { ButtonType } from '../buttons/Button';
import { ButtonOneTap } from '../buttons/ButtonOneTap';
import { indexKey } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';
import { ScreenWrapper, type ScreenWrapperProps } from './ScreenWrapper';

/**
 * `buttonTitle` and `buttonType` are renamed to `title` and `type` when drawn. Whatever else is
 * here is spread onto `ButtonOneTap` under its own name, so a new field must be one which that
 * button knows.
 */
export interface FullScreenInfoButton {
  buttonTitle: string;
  onPress?: () => void;
  buttonType?: ButtonType;
  buttonStyle?: StyleProp<ViewStyle>;
}

interface FullScreenInfoProps {
  icon?: ImageSourcePropType;
  /**
   * Shown only together with `icon`; alone it is dropped.
   */
  iconTitle?: string;
  title?: string;
  /** Adds that the subscriber still has to confirm the passport data. */
  isNeedConfirmData?: boolean;
  mainText?: string;
  errorText?: string;
  description?: string;
  /**
   * Drawn in the order given. Their test ids count from 0, so taking one out renames those after
   * it.
   */
  buttons?: FullScreenInfoButton[];
  /** Drawn above the buttons. */
  children?: ReactNode;
  /**
   * Goes to the frame as it is, save that `isShowRightButton` becomes false when left out: a close
   * button has to be asked for here.
   */
  screenWrapper?: Pick<
    ScreenWrapperProps,
    | 'backButton'
    | 'backButtonAction'
    | 'closingPopup'
    | 'closingPopupName'
    | 'disableTouchable'
    | 'headerTitle'
    | 'hideBackButton'
    | 'hideButtons'
    | 'invertedColor'
    | 'isShowRightButton'
    | 'left'
    | 'mainTitle'
    | 'rightButtonAction'
  >;
  /**
   * Each entry is laid after the built-in style of its part and wins where both set the same key.
   * `image` has no built-in style, and `mainText` also dresses the line about passport data.
   */
  style?: {
    container?: StyleProp<ViewStyle>;
    iconHeadertextContainer?: StyleProp<ViewStyle>;
    image?: StyleProp<ImageStyle>;
    headerAndTextContainer?: StyleProp<ViewStyle>;
    titleText?: StyleProp<TextStyle>;
    mainText?: StyleProp<TextStyle>;
    errorText?: StyleProp<TextStyle>;
    description?: StyleProp<TextStyle>;
    buttonsContainer?: StyleProp<ViewStyle>;
  };
  testID?: string;
}

/** The screen that ends a process or reports a state. */
export function FullScreenInfo({
  icon,
  iconTitle,
  title,
  isNeedConfirmData = false,
  mainText,
  errorText,
  description,
  buttons = [],
  children,
  screenWrapper,
  style = {},
  testID,
}: FullScreenInfoProps) {
  // The order here is the order on the screen. `name` serves both as React key and as the end of
  // the test id, so it must be unique in the list and a rename breaks tests that look for it.
  const texts = [
    { name: 'Title', text: title, look: [styles.title, style.titleText] },
    {
      name: 'ConfirmData',
      text: isNeedConfirmData ? CONFIRM_DATA : '',
      look: [styles.mainText, style.mainText],
    },
    { name: 'MainText', text: mainText, look: [styles.mainText, style.mainText] },
    { name: 'ErrorText', text: errorText, look: [styles.errorText, style.errorText] },
    { name: 'Description', text: description, look: [styles.description, style.description] },
  ];

  // The empty `View` is needed: `space-between` shares the free height among three children, which
  // puts the message in the middle. With 600 of room, a message of 200 and buttons of 100, the 300
  // left make two gaps of 150. Without that `View` the message would stick to the top.
  return (
    <ScreenWrapper
      {...screenWrapper}
      isShowRightButton={screenWrapper?.isShowRightButton ?? false}
      testID={testID}
    >
      <View style={[styles.container, style.container]}>
        <View />
        <ScrollView
          alwaysBounceVertical={false}
          contentContainerStyle={[styles.message, style.iconHeadertextContainer]}
          style={styles.messagePlace}
        >
          {icon && <Image source={icon} style={style.image} testID={testId(testID, 'Image')} />}
          {icon && iconTitle ? (
            <TextStyled testID={testId(testID, 'IconTitle')}>{iconTitle}</TextStyled>
          ) : null}
          <View style={[styles.texts, style.headerAndTextContainer]}>
            {texts.map(({ name, text, look }) =>
              text ? (
                <TextStyled key={name} style={[styles.text, look]} testID={testId(testID, name)}>
                  {text}
                </TextStyled>
              ) : null,
            )}
          </View>
        </ScrollView>
        <View style={[styles.buttons, style.buttonsContainer]}>
          {children}
          {buttons.map(({ buttonTitle, buttonType, ...button }, index) => (
            <ButtonOneTap
              {...button}
              key={indexKey(index)}
              testID={testId(testID, `ButtonOneTap${index}`)}
              title={buttonTitle}
              type={buttonType}
            />
          ))}
        </View>
      </View>
    </ScreenWrapper>
  );
}

/**
 * May stand below the component, since it is read while drawing, when the module has long been
 * evaluated.
 */
const CONFIRM_DATA =
  "Абоненту необходимо подтвердить паспортные данные в личном кабинете на сайте или в приложении 'Мой Кумра'";

/**
 * `flexGrow: 0` keeps the scroller no higher than its content. If it grew, it would swallow the
 * free height and short texts would no longer be centred.
 */
const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 15,
    paddingBottom: 10,
  },
  // Long texts scroll between the edge and the buttons.
  messagePlace: { flexGrow: 0, alignSelf: 'stretch' },
  message: { alignItems: 'center' },
  texts: { alignItems: 'center', alignSelf: 'stretch', marginVertical: 15 },
  // A word that is longer than the line, as an address may be, is broken.
  text: { maxWidth: '100%' },
  title: {
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    fontSize: 18,
    lineHeight: 25,
    marginVertical: 10,
    textAlign: 'center',
  },
  mainText: { letterSpacing: 0.27, marginVertical: 10, textAlign: 'center' },
  errorText: { color: colors.red, marginTop: 23, textAlign: 'center' },
  description: {
    fontFamily: fonts.KumraTextSansWebSHORTbold,
    fontSize: 18,
    marginTop: 23,
    textAlign: 'center',
  },
  buttons: { alignItems: 'center' },
});
