import { type ComponentProps, useState } from 'react';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '../pictures/icons';
import { formatPassword, formatPasswordWithSpace } from '../text/textFormatters';
import { TextInputWithIcon } from './TextInputWithIcon';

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

const ALLOWED = 'В пароле могут быть только латинские буквы, цифры и знаки';

/** A field for a password, which is seen only on request. */
export function PasswordInput({
  onChangeText,
  isPasswordError,
  withSpace = false,
  ...field
}: PasswordInputProps) {
  const dispatch = useAppDispatch();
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
      onChangeText={(text) => {
        const kept = format(text);
        // Nothing would appear, and nobody would know why.
        if (kept !== text) dispatch(showErrorMessageAction(ALLOWED));
        onChangeText(kept);
      }}
      onPressIcon={() => setHidden(!isHidden)}
      passwordInput
      secureTextEntry={isHidden}
    />
  );
}
