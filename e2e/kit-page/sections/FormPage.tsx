/*
 * Shows a form longer than a phone screen inside the page wrapper, to see how it scrolls and keeps
 * the field in use visible. Typing into any field fills `texts`, which brings up a block of 200
 * points above all fields. The icons and the link below share `help`, which shows that presses on
 * them arrive.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { TextWithLink } from '@/components/text/TextWithLink';

/**
 * Gives "Поле 1" to "Поле 8". A name is title, React key and key in `texts` at once, so the names
 * must differ.
 */
const FIELDS = Array.from({ length: 8 }, (_, place) => `Поле ${place + 1}`);

/** A long form. Whatever is typed brings up something above the fields. */
export default function FormPageSection() {
  // Starts without keys, so an untouched field gets `undefined`. The block goes away again once
  // all texts are empty, as `some(Boolean)` skips empty strings.
  const [texts, setTexts] = useState<Record<string, string>>({});
  // An icon puts its field's name into the link; pressing the link brings "Помощь" back.
  const [help, setHelp] = useState('Помощь');
  return (
    <ScreenWrapper disableTouchable headerTitle="Анкета">
      <FormPage isLong>
        {Object.values(texts).some(Boolean) && <View style={{ height: 200 }} />}
        {FIELDS.map((name) => (
          <TextInputWithIcon
            fieldTitle={name}
            icon={icons.QuestionIcon}
            iconLabel={`О поле ${name}`}
            key={name}
            onChangeText={(text) => setTexts({ ...texts, [name]: text })}
            onPressIcon={() => setHelp(name)}
            value={texts[name]}
          />
        ))}
        <TextWithLink link={help} onPress={() => setHelp('Помощь')} text="Сюда ведёт" />
        <Button title="Дальше" />
      </FormPage>
    </ScreenWrapper>
  );
}
