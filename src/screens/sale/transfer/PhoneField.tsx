/*
 * Draws a text field with the phone mask and a "+7" placeholder; the value and the error mark
 * belong to the caller.
 */
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { PHONE_FIELD_MASK } from '@/components/text/textFormatters';

interface PhoneFieldProps {
  fieldTitle: string;
  value: string;
  onChangeText: (digits: string) => void;
  isError: boolean;
  testID?: string;
}

export const PhoneField = (props: PhoneFieldProps) => (
  <TextInputDynamic mask={PHONE_FIELD_MASK} placeholder="+7" {...props} />
);
