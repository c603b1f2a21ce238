/*
 * Shows the text field with masks, with plain settings and in special states, each time with an
 * owner that keeps its value. What the field reports passes through an optional formatter into
 * state and returns as the field's value. The state is printed below as JSON, whose quotes make an
 * empty string or a space at the end visible.
 */
import { type ComponentProps, useState } from 'react';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToCyrillic } from '@/components/text/textFormatters';
import { State, States } from '../States';

/**
 * The formatter stays with the owner and is not handed to the input.
 */
type FieldProps = ComponentProps<typeof TextInputDynamic> & { format?: (text: string) => string };

/** A field with its owner, who shows what reached him. */
function Field({ value: first = '', format, ...props }: FieldProps) {
  // The given value only seeds the state: a later change of the prop would not reach the field.
  const [value, setValue] = useState(first);
  return (
    <>
      <TextInputDynamic
        {...props}
        onChangeText={(text) => setValue(format ? format(text) : text)}
        value={value}
      />
      <TextStyled style={{ fontSize: 10 }} testID={`${props.fieldTitle} value`}>
        {JSON.stringify(value)}
      </TextStyled>
    </>
  );
}

/**
 * Titles must differ, since each also makes the testID of the printed value, such as "PUK value".
 */
export default function TextInputSection() {
  return (
    <States>
      <State name="masked">
        <Field fieldTitle="Номер телефона" mask="+7 [000] [000]-[00]-[00]" />
        <Field fieldTitle="Серия и номер" mask="[0000] [000000]" showClear value="4510123456" />
        <Field fieldTitle="Номер заказа" mask="6000000[00000000]" placeholder="6000000" />
      </State>
      <State name="plain">
        <Field fieldTitle="Фамилия" format={formatToCyrillic} value="Римский" />
        <Field fieldTitle="PUK" keyboardType="number-pad" maxLength={8} regexFormat={/\d/} />
        <Field fieldTitle="Пароль" passwordInput secureTextEntry value="Abcdefg12!" />
        <Field fieldTitle="Комментарий" multiline numberOfLines={3} />
      </State>
      <State name="states">
        <Field fieldTitle="С ошибкой" isError value="абв" />
        <Field fieldTitle="Загружается" isLoading value="Москва" />
        <Field fieldTitle="Только чтение" editable={false} value="Иванов" />
      </State>
    </States>
  );
}
