/*
 * Shows `ButtonOneTap` with a title, disabled, and with an icon as its child, above a count of
 * presses. The buttons share one handler and one counter, so the number tells how many presses got
 * through. The disabled button has the handler too: a press that slipped past `disabled` would
 * show in the count.
 */
import { useState } from 'react';
import { Image } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { State, States } from '../States';

export default function ButtonOneTapSection() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  // The button with the icon has no title, so `accessibilityLabel` gives it the name by which it
  // can be found and read out.
  return (
    <States>
      <State name="Presses">
        <TextStyled>{presses}</TextStyled>
      </State>
      <State name="Face">
        <ButtonOneTap onPress={press} title="Отправить" />
        <ButtonOneTap disabled onPress={press} title="Отправить" />
      </State>
      <State name="Children">
        <ButtonOneTap accessibilityLabel="Обновить" onPress={press}>
          <Image source={icons.RefreshIcon} />
        </ButtonOneTap>
      </State>
    </States>
  );
}
