import { useRef, useState } from 'react';
import type { TextInputSelectionChangeEvent } from 'react-native';
import { editMaskedText, maskText, type Selection } from './inputMask';

export const DATE_MASK = '[00].[00].[0000]';
const DATE_LENGTH = 8;

interface InputTextOptions {
  value: string;
  onChangeText?: (text: string) => void;
  mask?: string;
  /** Without a mask: characters that don't match it are dropped. */
  regexFormat?: RegExp;
  /** Without a mask: the longest text; 0 means any. */
  maxLength?: number;
}

/** What the platform's input held after the last key. */
interface Typed {
  text: string;
  /** How much of the field's text is to follow the caret. */
  behindCaret: number;
}

/** Each key needs an answer of its own: the platform has moved the caret meanwhile. */
function caretIn(text: string, { behindCaret }: Typed): Selection {
  const place = Math.max(0, text.length - behindCaret);
  return { start: place, end: place };
}

/**
 * The text of an input between its owner, who may change it, and the platform, which shows what
 * was typed at once. When the two differ, the caret is put back to where the user works.
 */
export function useInputText(options: InputTextOptions) {
  const { value, onChangeText, mask, regexFormat, maxLength } = options;
  const [ownText, setOwnText] = useState({ text: '', digits: '' });
  const [lastValue, setLastValue] = useState(value);
  const [typed, setTyped] = useState<Typed>();
  const selection = useRef<Selection>({ start: 0, end: 0 });
  /** Where the last key left the platform's caret, before the mask moved it. */
  const overtaken = useRef<number>(undefined);

  // A date that is chosen elsewhere, or taken away, replaces what was typed.
  if (value !== lastValue) {
    setLastValue(value);
    if (mask === DATE_MASK && !value) setOwnText({ text: '', digits: '' });
  }
  if (mask === DATE_MASK && value.length >= DATE_LENGTH) {
    const date = maskText(mask, value);
    if (date.text !== ownText.text) setOwnText(date);
  }

  const masked = mask && !ownText.text ? maskText(mask, value) : ownText;
  const text = mask ? masked.text : value;
  const caret = typed && typed.text !== text ? caretIn(text, typed) : undefined;

  const restrict = (whole: string) => {
    const kept = regexFormat
      ? [...whole].filter((one) => matches(regexFormat, one)).join('')
      : whole;
    return maxLength ? kept.slice(0, maxLength) : kept;
  };

  const change = (next: string) => {
    if (!onChangeText) return;
    const typedCaret = next.length - (text.length - selection.current.end);
    if (mask) {
      const edit = editMaskedText(mask, text, selection.current, next);
      // iOS reports where the key left the caret, but not where the script then puts it.
      selection.current = { start: edit.caret, end: edit.caret };
      overtaken.current = typedCaret === edit.caret ? undefined : typedCaret;
      setOwnText(edit);
      setTyped({ text: next, behindCaret: edit.text.length - edit.caret });
      if (edit.digits !== masked.digits) onChangeText(edit.digits);
      return;
    }
    const result = restrict(next);
    const behindCaret = result.length - restrict(next.slice(0, typedCaret)).length;
    setTyped({ text: next, behindCaret });
    onChangeText(result);
  };

  return {
    text,
    selection: caret,
    change,
    clear() {
      setOwnText({ text: '', digits: '' });
      onChangeText?.('');
    },
    followSelection({ nativeEvent }: TextInputSelectionChangeEvent) {
      const { start, end } = nativeEvent.selection;
      const isOvertaken = start === end && end === overtaken.current;
      overtaken.current = undefined;
      if (isOvertaken) return;
      selection.current = nativeEvent.selection;
      // The user took the caret elsewhere.
      if (caret && end !== caret.end) setTyped(undefined);
    },
    /** The caret of a field that nobody works in is left alone. */
    leave: () => setTyped(undefined),
  };
}

function matches(pattern: RegExp, character: string) {
  // A global pattern would go on from where its last match ended.
  pattern.lastIndex = 0;
  return pattern.test(character);
}
