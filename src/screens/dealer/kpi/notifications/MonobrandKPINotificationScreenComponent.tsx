/*
 * Holds the rules, the extra e-mail addresses and the switch in one form state and saves them
 * together. The cards and the popups both hand back a whole changed rule, which takes the place of
 * the one with the same key. Saving checks the form first: with errors it marks them and brings
 * them into view, otherwise it sends the form and reports success to the parent.
 */
import { useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { StyledSwitch } from '@/components/controls/StyledSwitch';
import { FormPage, type FormPageHandle } from '@/components/page/FormPage';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { IconLink } from '../iconButtons';
import { NotificationEmails } from './NotificationEmails';
import { RulesRow, type RulesRowHandle } from './RulesRow';
import { MonobrandAllSelectionPopupsComponent } from './rulePopups';
import { type LoadedRules, report, saveRules } from './rulesCalls';
import {
  bodyOf,
  checked,
  type EditableRule,
  formOf,
  isMarked,
  newRule,
  nextKey,
} from './rulesForm';

/** The loaded settings as a form; nothing of it is kept but by "Сохранить". */
export function MonobrandKPINotificationScreenComponent({
  settings,
  options,
  onSaved,
}: LoadedRules & { onSaved: () => void }) {
  // The form is built once, on the first render; settings that arrive later do not overwrite what
  // has been edited.
  const [form, setForm] = useState(() => formOf(settings));
  const { rules, enabled } = form;
  /** The rule that the popups edit. */
  const [modifiedKey, setModifiedKey] = useState<number>();
  // Looked up in each render, so the popups get the rule as it is now. When that rule is removed,
  // nothing is found and the popups go too.
  const modifiedRule = rules.find(({ key }) => key === modifiedKey);

  const page = useRef<FormPageHandle>(null);
  const emails = useRef<View>(null);
  const ruleCards = useRef<View>(null);
  const row = useRef<RulesRowHandle>(null);

  // Starts from the form of this render, so a second change made in the same event would overwrite
  // the first.
  const setRules = (changed: EditableRule[]) => setForm({ ...form, rules: changed });
  const addRule = () => {
    report('add_rule');
    // The key tells the rules apart when one is edited, replaced or removed, so no two rules in
    // the list may share it.
    setRules([...rules, newRule(nextKey(rules))]);
  };
  const handleChangeRule = (changed: EditableRule) =>
    setRules(rules.map((rule) => (rule.key === changed.key ? changed : rule)));
  // Only switching on is reported: `enabled` still has the value from before the tap.
  const handleSentNotification = () => {
    if (!enabled) report('enable_rules');
    setForm({ ...form, enabled: !enabled });
  };

  const save = async () => {
    Keyboard.dismiss();
    // The steps below read `marked`, not `form`, because setForm shows its effect only in the next
    // render.
    const marked = checked(form);
    setForm(marked);
    // This is a position in the list, not a key, and -1 when no rule is marked; hence the
    // comparison with 0.
    const wrongRule = marked.rules.findIndex(isMarked);
    const hasWrongEmail = marked.additionalEmails.some(({ isError }) => isError);
    if (wrongRule >= 0) row.current?.scrollToRule(wrongRule);
    if (hasWrongEmail || wrongRule >= 0) {
      // The addresses stand above the rules, so they win when both are wrong. With a wrong address
      // and a wrong third rule, the row scrolls to index 2 while the page reveals the addresses.
      const part = hasWrongEmail ? emails.current : ruleCards.current;
      if (part) page.current?.reveal(part);
    } else if (await saveRules(bodyOf(marked))) onSaved();
  };

  // The two wrappers are not collapsable, so that a native view exists for the refs used in
  // revealing. The popups are keyed by rule, so what was ticked for one rule does not carry over
  // to another.
  return (
    <>
      <FormPage
        foot={
          <>
            {rules.length > 0 && (
              <Pressable
                accessibilityRole="switch"
                aria-checked={enabled}
                onPress={handleSentNotification}
                style={styles.switch}
              >
                <TextStyled style={style.container}>Отправлять уведомления по правилам</TextStyled>
                <StyledSwitch value={enabled} />
              </Pressable>
            )}
            <ButtonOneTap onPress={save} title="Сохранить" />
          </>
        }
        isLong
        ref={page}
      >
        <View collapsable={false} ref={emails}>
          <NotificationEmails
            additionalEmails={form.additionalEmails}
            defaultEmail={settings?.defaultEmail}
            setAdditionalEmails={(additionalEmails) => setForm({ ...form, additionalEmails })}
          />
        </View>
        <View collapsable={false} ref={ruleCards}>
          {rules.length === 0 ? (
            <IconLink icon={icons.AddIcon} onPress={addRule} title="Создать правило" />
          ) : (
            <RulesRow
              addRule={addRule}
              handleChangeRule={handleChangeRule}
              onEdit={setModifiedKey}
              options={options}
              ref={row}
              removeRule={(gone) => setRules(rules.filter(({ key }) => key !== gone))}
              reveal={(part) => page.current?.reveal(part)}
              rules={rules}
            />
          )}
        </View>
      </FormPage>
      {modifiedRule && (
        <MonobrandAllSelectionPopupsComponent
          key={modifiedRule.key}
          onChange={handleChangeRule}
          options={options}
          rule={modifiedRule}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 8,
    minHeight: 44,
    marginBottom: 4,
  },
});
