import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Dimensions,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '../buttons/ButtonOneTap';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '../theme/style';
import { SignaturePad, type SignaturePadHandle } from './SignaturePad';
import { READING_PREFIX, readingRules } from './SignatureReading';

const windowWidth = Dimensions.get('window').width;

// The app stays upright, so the width at the start holds for good.
const { readableLength, pixelsAPoint } = readingRules(windowWidth);

/** A phone takes a quarter of a second for a large picture, which a pen on the move would feel. */
const PEN_AT_REST = 1200;

interface SignatureInputProps {
  title?: string;
  /** What to do, told above the frame. */
  upperText?: string;
  /** Without it there is no button. */
  buttonText?: string;
  /** How long the button rests after a signature was handed over, in milliseconds. */
  buttonTimeout?: number;
  /** Gets the signature as the base64 text of a PNG at every press of the button. */
  action?: (signature: string) => void;
  emptySignatureText: string;
  errorText?: string;
  /** Gets the data URL of a readable signature, when the pen has rested and at each press. */
  setSignatureSuccess: (picture: string) => void;
  /** The signature is unreadable, missing or erased. */
  setSignatureError: () => void;
  onBegin?: () => void;
  onEnd?: () => void;
  onClear?: () => void;
  /** Shown above the button. */
  additionalInfo?: ReactNode;
  /** The frame is as high as the page is wide, in place of all the free height. */
  setHeight?: boolean;
  isMnp?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Takes a handwritten signature. */
export function SignatureInput({
  title,
  upperText = 'Распишитесь пальцем внутри рамки.',
  buttonText,
  buttonTimeout,
  action,
  emptySignatureText,
  errorText = 'Подпись неразличима.\nПопробуйте еще раз.',
  setSignatureSuccess,
  setSignatureError,
  onBegin,
  onEnd,
  onClear,
  additionalInfo,
  setHeight = false,
  isMnp = false,
  containerStyle,
  testID,
}: SignatureInputProps) {
  const pad = useRef<SignaturePadHandle>(null);
  const [error, setError] = useState<string>();
  const [confirmed, setConfirmed] = useState<string>();
  const [refusals, setRefusals] = useState(0);

  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(resting.current), []);

  /** Reads the drawing and reports what it is worth; nothing drawn is worth no report. */
  const read = () => {
    clearTimeout(resting.current);
    const picture = pad.current?.read() ?? '';
    const isReadable = picture.length >= readableLength;
    if (isReadable) setSignatureSuccess(picture);
    else if (picture) setSignatureError();
    return { picture, isReadable };
  };

  const handOver = useEffectEvent((picture: string) => {
    action?.(picture.slice(READING_PREFIX.length));
    setConfirmed(undefined);
  });
  // The host has taken the report by now, so its action of this moment knows the signature's worth.
  useEffect(() => {
    if (confirmed !== undefined) handOver(confirmed);
  }, [confirmed]);

  const confirm = () => {
    const { picture, isReadable } = read();
    setConfirmed(picture);
    if (isReadable) return;
    if (!picture) setSignatureError();
    setError(picture ? errorText : emptySignatureText);
    setRefusals(refusals + 1);
  };

  const erase = () => {
    onClear?.();
    setSignatureError();
    setError(undefined);
    pad.current?.erase();
    trackEvent('Sell_SIM', 'Signature', 'signature_delete', isMnp ? 'mnp' : 'sell');
  };

  return (
    <View style={[!setHeight && styles.filling, containerStyle]} testID={testID}>
      {title !== undefined && (
        <TextStyled style={styles.title} testID={testId(testID, 'Title')} title>
          {title}
        </TextStyled>
      )}
      <TextStyled style={styles.instruction} testID={testId(testID, 'UpperText')}>
        {upperText}
      </TextStyled>
      <View
        style={[styles.frame, setHeight ? styles.square : styles.filling, error && styles.wrong]}
        testID={testId(testID, 'Frame')}
      >
        <SignaturePad
          accessibilityLabel="Подпись"
          onBegin={() => {
            clearTimeout(resting.current);
            setError(undefined);
            onBegin?.();
          }}
          onEnd={() => {
            clearTimeout(resting.current);
            resting.current = setTimeout(read, PEN_AT_REST);
            onEnd?.();
          }}
          pixelsAPoint={pixelsAPoint}
          ref={pad}
          testID={testId(testID, 'Pad')}
        />
        {error && (
          <View style={styles.errorPlace}>
            <TextStyled
              accessibilityLiveRegion="assertive"
              role="alert"
              style={styles.error}
              testID={testId(testID, 'Error')}
            >
              {error}
            </TextStyled>
          </View>
        )}
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={erase}
        style={({ pressed }) => [style.transparentButton, styles.eraser, pressed && styles.pressed]}
        testID={testId(testID, 'Erase')}
      >
        <TextStyled style={style.transparentButtonText}>Стереть подпись</TextStyled>
      </Pressable>
      {additionalInfo}
      {/* A refused signature gets a fresh button: the rest is for one that was handed over. */}
      <ButtonOneTap
        key={refusals}
        onPress={confirm}
        testID={testId(testID, 'ButtonOneTap')}
        timeout={buttonTimeout}
        title={buttonText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  title: { fontSize: 15, marginBottom: 8 },
  instruction: { marginBottom: 8 },
  frame: { padding: 2, borderWidth: 2, borderRadius: 10, borderColor: '#d4d4d4' },
  square: { height: windowWidth - 2 * HORIZONTAL_PAGE_PADDING },
  wrong: { borderColor: colors.red },
  errorPlace: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  error: { color: colors.red, textAlign: 'center' },
  eraser: { alignSelf: 'center' },
  pressed: { opacity: 0.5 },
});
