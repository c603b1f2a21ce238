import { useEffect, useEffectEvent, useState } from 'react';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { listenForCodes } from './codesFromSms';

interface AutoinputSMSProps {
  value: string;
  onChangeText: (code: string) => void;
  isError: boolean;
  testID?: string;
}

/** The field for the code, which on Android fills itself when the SMS arrives. */
export function AutoinputSMS({ value, onChangeText, isError, testID }: AutoinputSMSProps) {
  const [typed, setTyped] = useState(value);
  const [fieldNumber, setFieldNumber] = useState(0);

  // A masked field keeps what was typed into it, so a text from elsewhere needs a fresh one.
  if (value !== typed) {
    setTyped(value);
    setFieldNumber(fieldNumber + 1);
  }

  const takeOver = useEffectEvent(onChangeText);
  useEffect(() => listenForCodes((code) => takeOver(code)), []);

  return (
    <TextInputDynamic
      // iOS offers the code of the SMS above the keyboard.
      autoComplete="one-time-code"
      autoFocus={!value}
      fieldTitle="Код подтверждения"
      isError={isError}
      key={fieldNumber}
      mask="[00000]"
      onChangeText={(code) => {
        setTyped(code);
        onChangeText(code);
      }}
      testID={testID}
      value={value}
    />
  );
}
