import { TextInputDynamic } from '@/components/fields/TextInputDynamic';

/** The digits after "+7". */
export const PHONE_LENGTH = 10;

interface PhoneFieldProps {
  fieldTitle: string;
  value: string;
  onChangeText: (digits: string) => void;
  isError: boolean;
  testID?: string;
}

export const PhoneField = (props: PhoneFieldProps) => (
  <TextInputDynamic mask="+7 [000] [000]-[00]-[00]" placeholder="+7" {...props} />
);
