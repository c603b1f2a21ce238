/*
 * Shows the bullets and keys, and turns presses into calls to the screen, which owns the code.
 * Digits and deletions arrive from a key's own `onPress` or, for overlapping touches, by position;
 * both ways end in one queue. An effect takes one key at a time from it and tells the screen. The
 * digit that fills the last place starts the completion, during which further digits are dropped
 * until the delayed action has run.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useOverlappingTouches } from '../buttons/overlappingTouches';
import { testId } from '../testId';
import { DELETE_KEY, FREE_KEY, KEY_HEIGHT, KEY_WIDTH, NumPadButton } from './NumPadButton';

interface PinComponentProps {
  /** The digits entered so far, which the screen holds. */
  code: string;
  /**
   * Expected to append the digit to `code`, whose length tells the pad which digit is the last.
   */
  onNumButtonPress: (digit: string) => void;
  onDeleteButtonPress: () => void;
  /**
   * Turns the bullets red and takes the delete key away, until the caller resets it.
   */
  isErrorOccurred?: boolean;
  bottomLeftButton?: ReactNode;
  /**
   * Called directly by the free key, past the queue; without `bottomLeftButton` that key is an
   * empty place.
   */
  onBottomLeftButtonPress?: () => void;
  /** Runs a moment after the last digit, so that its bullet is seen. */
  pinInputCompletedAction?: () => void;
  testID?: string;
}

const CODE_LENGTH = 4;
const COMPLETION_DELAY = 250;
const DIGITS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
];
/**
 * Must match the rows drawn below, since overlapping touches find their key here by row and
 * column.
 */
const KEYS = [...DIGITS, [FREE_KEY, '0', DELETE_KEY]];

/** The entry of the access code: four bullets over a telephone's keys. */
export function PinComponent({
  code,
  onNumButtonPress,
  onDeleteButtonPress,
  isErrorOccurred = false,
  bottomLeftButton,
  onBottomLeftButtonPress,
  pinInputCompletedAction,
  testID,
}: PinComponentProps) {
  const [isCompleting, setCompleting] = useState(false);

  // The screen has taken the last digit by then, so its action of that moment counts.
  const complete = useEffectEvent(() => {
    pinInputCompletedAction?.();
    setCompleting(false);
  });
  // Depends on `isCompleting` alone, so renders in between don't restart the delay. The cleanup
  // keeps a closed pad from completing.
  useEffect(() => {
    if (!isCompleting) return;
    const timer = setTimeout(() => complete(), COMPLETION_DELAY);
    return () => clearTimeout(timer);
  }, [isCompleting]);

  // Several presses may come at once, from a busy phone or from two thumbs. The screen hears of one
  // at a time, since it adds each digit to the code that it has drawn.
  const [pressed, setPressed] = useState<string[]>([]);
  const press = (key: string) => setPressed((keys) => [...keys, key]);
  // An effect event, so it reads the `code` and `isCompleting` of the latest render. With three
  // digits in `code`, the key told now is the fourth and starts the completion.
  const tell = useEffectEvent((key: string) => {
    if (key === DELETE_KEY) return onDeleteButtonPress();
    if (key === FREE_KEY || isCompleting) return;
    if (code.length === CODE_LENGTH - 1) setCompleting(true);
    onNumButtonPress(key);
  });
  // Removing the told key changes `pressed`, which runs the effect again for the next one. With
  // "1" and "2" waiting, "1" is told first, and "2" only after a render in which the screen's code
  // can already hold "1".
  useEffect(() => {
    const [key] = pressed;
    if (key === undefined) return;
    tell(key);
    setPressed((keys) => keys.slice(1));
  }, [pressed]);

  // A cell is a key with its margins, 104 wide and 92 high. A touch at x = 230, y = 100 falls in
  // column 2 and row 1, counted from 0, which is "6". A touch outside the grid finds no key.
  const thumbs = useOverlappingTouches((x, y) => {
    const key = KEYS[Math.floor(y / KEY_HEIGHT)]?.[Math.floor(x / KEY_WIDTH)];
    if (key) press(key);
  });
  // A touch already told by its position may still end as a press of its key, and would otherwise
  // count twice.
  const pressAlone = (key: string) => {
    if (!thumbs.hasTold()) press(key);
  };

  // Completion is asked first, so all four bullets are filled at once, even over an error.
  const bulletLook = (index: number) => {
    if (isCompleting) return styles.filled;
    if (isErrorOccurred) return styles.wrong;
    return index < code.length ? styles.filled : styles.empty;
  };

  return (
    <View style={styles.pad} testID={testID}>
      <View
        accessibilityLabel={`Введено цифр: ${code.length} из ${CODE_LENGTH}`}
        accessible
        aria-live="polite"
        role="status"
        style={styles.bullets}
        testID={testId(testID, 'Bullets')}
      >
        {Array.from({ length: CODE_LENGTH }, (_, index) => (
          <View key={index} style={[styles.bullet, bulletLook(index)]} />
        ))}
      </View>
      <View {...thumbs.handlers}>
        {DIGITS.map((row) => (
          <View key={row[1]} style={styles.row}>
            {row.map((digit) => (
              <NumPadButton
                item={digit}
                key={digit}
                onPress={pressAlone}
                testID={testId(testID, `NumPadButton${digit}`)}
              />
            ))}
          </View>
        ))}
        <View style={styles.row}>
          <NumPadButton
            item={FREE_KEY}
            onPress={onBottomLeftButtonPress}
            testID={testId(testID, 'NumPadButton')}
          >
            {bottomLeftButton}
          </NumPadButton>
          <NumPadButton item="0" onPress={pressAlone} testID={testId(testID, 'NumPadButton0')} />
          <NumPadButton
            item={DELETE_KEY}
            isAbsent={code === '' || isErrorOccurred}
            onPress={pressAlone}
            testID={testId(testID, 'NumPadButtondel')}
          />
        </View>
      </View>
      <View />
    </View>
  );
}

const BULLET = 12;

/**
 * The empty last child of `pad` takes the bottom edge, so `space-between` leaves equal room above
 * and below the keys.
 */
const styles = StyleSheet.create({
  pad: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  bullets: { flexDirection: 'row', marginTop: 24 },
  bullet: {
    width: BULLET,
    height: BULLET,
    borderRadius: BULLET / 2,
    marginVertical: 8,
    marginHorizontal: 10,
  },
  filled: { backgroundColor: colors.black },
  wrong: { backgroundColor: colors.red },
  empty: { borderWidth: 1, borderColor: colors.slightlyBlue },
  row: { flexDirection: 'row' },
});
