import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { BouncedTouchable } from '../buttons/BouncedTouchable';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { fonts, LARGEST_TYPE } from '../theme/fonts';
import { FloatingTitle } from './FloatingTitle';
import { useInputText } from './inputText';

/** What a form does with its fields. */
export interface FieldHandle {
  focus(): void;
}

interface TextInputDynamicProps
  extends Omit<TextInputProps, 'maxLength' | 'onBlur' | 'onChange' | 'selection' | 'style'> {
  ref?: Ref<FieldHandle>;
  /** Rests in the empty field like a hint, and floats above its text. */
  fieldTitle?: string;
  /**
   * Text with digit places in brackets, as in "+7 [000] [000]-[00]-[00]". The owner hears the digits
   * alone; the field keeps what it shows, so a form that is emptied needs a fresh one.
   */
  mask?: string;
  /** Without a mask: characters that don't match it are dropped. */
  regexFormat?: RegExp;
  /** Without a mask: the longest text. */
  maxLength?: number;
  showClear?: boolean;
  isLoading?: boolean;
  isError?: boolean;
  passwordInput?: boolean;
  onBlur?: () => void;
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

const PASSWORD_KEYBOARD = {
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
} as const;

/** The app's text field. */
export function TextInputDynamic({
  ref,
  fieldTitle,
  value = '',
  onChangeText,
  mask,
  regexFormat,
  maxLength,
  showClear = false,
  isLoading = false,
  isError = false,
  passwordInput = false,
  placeholder,
  editable = true,
  multiline = false,
  numberOfLines = 1,
  onFocus,
  onBlur,
  style,
  textInputStyle,
  titleStyle,
  testID,
  ...inputProps
}: TextInputDynamicProps) {
  const input = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const inputText = useInputText({ value, onChangeText, mask, regexFormat, maxLength });
  const isTitleResting = !isFocused && !value && !inputText.text && !placeholder;
  const hasClear = showClear && value !== '';
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));

  return (
    <View
      style={[styles.frame, isFocused && styles.focused, isError && styles.error, style]}
      testID={testID}
    >
      <TextInput
        accessibilityHint={isError ? 'Ошибка' : undefined}
        accessibilityLabel={fieldTitle}
        // What sellers type about their clients is nothing for a phone to remember.
        autoComplete="off"
        keyboardType={mask ? 'number-pad' : 'default'}
        maxFontSizeMultiplier={LARGEST_TYPE}
        {...(passwordInput && PASSWORD_KEYBOARD)}
        {...inputProps}
        {...{ 'aria-invalid': isError }}
        editable={editable}
        multiline={multiline}
        onBlur={() => {
          setFocused(false);
          inputText.leave();
          onBlur?.();
        }}
        onChangeText={inputText.change}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onSelectionChange={inputText.followSelection}
        placeholder={placeholder}
        placeholderTextColor={colors.lightGray}
        ref={input}
        selection={inputText.selection}
        style={[
          styles.input,
          multiline && [styles.lines, { minHeight: HEIGHT_AROUND + numberOfLines * LINE_HEIGHT }],
          (hasClear || isLoading) && styles.besideIcon,
          !editable && styles.readOnly,
          textInputStyle,
        ]}
        testID={testId(testID, 'TextInput')}
        value={inputText.text}
      />
      {multiline && fieldTitle ? <View style={styles.behindTitle} /> : null}
      <FloatingTitle
        isResting={isTitleResting}
        style={titleStyle}
        testID={testId(testID, 'TextStyled')}
      >
        {fieldTitle}
      </FloatingTitle>
      {!editable && (
        <Pressable
          accessible={false}
          onPress={Keyboard.dismiss}
          style={StyleSheet.absoluteFill}
          tabIndex={-1}
        />
      )}
      {hasClear && (
        <View style={styles.clear}>
          <BouncedTouchable
            accessibilityLabel="Очистить"
            hitSlop={16}
            onPress={() => {
              inputText.clear();
              input.current?.focus();
            }}
            testID={testId(testID, 'BouncedTouchable')}
          >
            <Image source={icons.CloseBlackIcon} style={styles.clearIcon} />
          </BouncedTouchable>
        </View>
      )}
      {isLoading && <ActivityIndicator color={colors.blue} size="small" style={styles.busy} />}
    </View>
  );
}

const BORDER = 1;
const SIDE = 16 - BORDER;
const PADDING_TOP = 27;
const PADDING_BOTTOM = 10;
const HEIGHT_AROUND = PADDING_TOP + PADDING_BOTTOM;
const LINE_HEIGHT = 20;

const styles = StyleSheet.create({
  frame: {
    minHeight: 60,
    borderWidth: BORDER,
    borderRadius: 10,
    borderColor: colors.verySlightBlue,
  },
  focused: { borderColor: colors.black },
  error: { borderColor: colors.red },
  // The input fills the frame, so that a touch anywhere reaches it.
  input: {
    flexGrow: 1,
    paddingTop: PADDING_TOP,
    paddingBottom: PADDING_BOTTOM,
    paddingHorizontal: SIDE,
    fontFamily: fonts.KumraTextSansWebSHORT,
    fontSize: 15,
    color: colors.opacityBlack,
    textAlignVertical: 'center',
    // The frame shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: {
    lineHeight: LINE_HEIGHT,
    textAlignVertical: 'top',
    // A browser lets the field grow with its text only when it is told.
    ...{ fieldSizing: 'content' },
  },
  // Lines that scroll pass through the input's padding, and would run through the title.
  behindTitle: {
    position: 'absolute',
    top: 0,
    left: SIDE,
    right: SIDE,
    height: PADDING_TOP - 2,
    backgroundColor: colors.white,
    pointerEvents: 'none',
  },
  besideIcon: { paddingRight: SIDE + 32 },
  readOnly: { color: colors.gray },
  clear: { position: 'absolute', right: SIDE, bottom: 17 },
  clearIcon: { width: 24, height: 24 },
  busy: { position: 'absolute', right: SIDE, top: 0, bottom: 0 },
});
