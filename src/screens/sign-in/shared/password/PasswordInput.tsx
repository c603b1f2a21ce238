import { type ComponentProps, useState } from 'react';
import { icons } from '@/components/icons';
import { TextInputWithIcon } from '@/components/TextInputWithIcon';
import { formatPassword, formatPasswordWithSpace } from '@/components/textFormatters';

interface PasswordInputProps
  extends Pick<
    ComponentProps<typeof TextInputWithIcon>,
    'autoComplete' | 'autoFocus' | 'onSubmitEditing' | 'ref' | 'returnKeyType' | 'submitBehavior'
  > {
  fieldTitle: string;
  value: string;
  /** Hears the text without the characters that no password may hold. */
  onChangeText: (text: string) => void;
  isPasswordError: boolean;
  /** Some passwords may hold spaces and backslashes too. */
  withSpace?: boolean;
  testID?: string;
}

/** A field for a password, which is seen only on request. */
export function PasswordInput({
  onChangeText,
  isPasswordError,
  withSpace = false,
  ...field
}: PasswordInputProps) {
  const [isHidden, setHidden] = useState(true);
  const format = withSpace ? formatPasswordWithSpace : formatPassword;
  return (
    <TextInputWithIcon
      {...field}
      icon={isHidden ? icons.EyeOpenIcon : icons.EyeCloseIcon}
      iconLabel={isHidden ? 'Показать пароль' : 'Скрыть пароль'}
      isError={isPasswordError}
      // A Russian keyboard would type what the field does not take.
      keyboardType="ascii-capable"
      onChangeText={(text) => onChangeText(format(text))}
      onPressIcon={() => setHidden(!isHidden)}
      passwordInput
      secureTextEntry={isHidden}
    />
  );
}
