/*
 * Shows text fields and a select whose values all live in this one component. Typing calls a
 * setter, the form renders again and the field receives its value back, so a change in one field
 * renders the whole form.
 */
import { useState } from 'react';
import { Select } from '@/components/fields/Select';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { formatToCyrillic } from '@/components/text/textFormatters';
import { States } from '../States';

/** A form as screens write it: one owner for all its fields. */
export default function FormSection() {
  // Stored after `formatToCyrillic`, so the field shows the formatter's result and not the raw
  // typing.
  const [surname, setSurname] = useState('');
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('');
  // Pressing the select fills in a fixed region at once, without a list to choose from.
  const [region, setRegion] = useState('');
  return (
    <States>
      <TextInputDynamic
        fieldTitle="Фамилия"
        onChangeText={(text) => setSurname(formatToCyrillic(text))}
        value={surname}
      />
      <TextInputDynamic fieldTitle="Имя" onChangeText={setName} value={name} />
      <TextInputDynamic
        fieldTitle="Номер телефона"
        mask="+7 [000] [000]-[00]-[00]"
        onChangeText={setPhone}
        value={phone}
      />
      <Select onPress={() => setRegion('Москва')} placeholder="Регион" value={region} />
    </States>
  );
}
