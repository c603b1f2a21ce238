/*
 * Shows the small controls and read-only fields of the kit side by side, in their ordinary, error,
 * disabled and long-text forms. Most of the two-state controls hang on one flag, `isOn`, so
 * pressing one of them changes the others as well; the tabs keep a state of their own. The
 * keyboard test finds controls here by role and visible name, so changing such a label means
 * changing that test.
 */
import { useState } from 'react';
import { PhonCallButtonComponent } from '@/components/buttons/PhonCallButtonComponent';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { Checkbox } from '@/components/controls/Checkbox';
import { ExpandablePanel } from '@/components/controls/ExpandablePanel';
import { RadioButton } from '@/components/controls/RadioButton';
import { StyledSwitch } from '@/components/controls/StyledSwitch';
import { Tabs } from '@/components/controls/Tabs';
import { Select } from '@/components/fields/Select';
import { StyledField } from '@/components/fields/StyledField';
import { InfoBlockItem } from '@/components/page/InfoBlockItem';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { State, States } from '../States';

/**
 * Long enough to show how a control wraps or cuts its text; the same address serves a select, a
 * panel, a field and an info block.
 */
const LONG = 'Город Москва, улица Академика Королёва, дом 12, корпус 3, квартира 145';

export default function ControlsSection() {
  // Starts as true, and the second control of each pair gets `!isOn`. The pairs therefore begin
  // with the first chosen and the second not, and swap on each press: "Мужской" on and "Женский"
  // off become the reverse.
  const [isOn, setOn] = useState(true);
  // Holds the `value` of a tab, not its label: pressing "В работе" stores `open`. The first value
  // has to match one of the tabs below for a tab to be active at the start.
  const [tab, setTab] = useState('new');
  // Serves the controls that report a press without a value. The switch reports its new value and
  // is given `setOn` directly.
  const toggle = () => setOn(!isOn);
  // `ExpandablePanel` gets no open flag from here, so unlike its neighbours it does not react to
  // `isOn`. The first `Select` has no value and shows the placeholder state, and the disabled one
  // still gets an icon handler, which would flip the shared flag if it were called.
  return (
    <States>
      <State name="Select">
        <Select placeholder="Регион" />
        <Select placeholder="Регион" value="Москва и Московская область, центральный округ" />
        <Select isError placeholder="Адрес" useNumberOfLines={false} value={LONG} />
        <Select isDisabled onPressIcon={toggle} placeholder="Закрыто" value="Москва" />
      </State>
      <State name="SelectionButton">
        <SelectionButton onPress={toggle} selected={isOn} title="Мужской" />
        <SelectionButton bold isError onPress={toggle} selected={!isOn} title="Женский" />
      </State>
      <State name="StyledSwitch">
        <StyledSwitch accessibilityLabel="Без квартиры" onValueChange={setOn} value={isOn} />
      </State>
      <State name="RadioButton">
        <RadioButton isActive={isOn} name="Да" onPress={toggle} />
        <RadioButton isActive={!isOn} name="Нет, клиент подумает" onPress={toggle} />
      </State>
      <State name="Checkbox">
        <Checkbox onPress={toggle} title="Согласен с условиями" value={isOn} />
        <Checkbox onPress={toggle} size={24} title="Крупный" value={!isOn} />
      </State>
      <State name="ExpandablePanel">
        <ExpandablePanel expandableContent={<TextStyled>{LONG}</TextStyled>} title="Подробнее" />
      </State>
      <State name="StyledField">
        <StyledField label="Телефон" value="79991234567" />
        <SeparatorLine marginLeft={16} />
        <StyledField description={LONG} label="Адрес" value="Доставка" />
      </State>
      <State name="InfoBlockItem">
        <InfoBlockItem buttonText="Распознавание документов недоступно. Введи данные вручную." />
        <InfoBlockItem buttonText={LONG} icon={icons.InfoIcon} marginTop={8} />
      </State>
      <State name="Tabs">
        <Tabs
          activeTab={tab}
          onChangeTab={setTab}
          tabs={[
            { label: 'Новые', value: 'new' },
            { label: 'В работе', value: 'open' },
          ]}
        />
      </State>
      <State name="Loader and call button">
        <Loader showLoader />
        <PhonCallButtonComponent invertedColor screenName="Main" />
      </State>
    </States>
  );
}
