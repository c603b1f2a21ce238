/*
 * Lays the rules out as pages of a horizontal scroll, each with a head of buttons and the form of
 * one rule. The rules belong to the parent: adding, removing and changing go up through callbacks,
 * and the new array comes back as a prop. Scrolling has two sources: the parent calls the handle
 * in ref, and the row itself moves to the end when its content has grown.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { type HostInstance, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { IconButton } from '../iconButtons';
import { MonobrandRuleNotification } from './MonobrandRuleNotification';
import type { RuleOptions } from './rulesCalls';
import type { EditableRule } from './rulesForm';

/** Narrower than the page's margin, so that the edge of the next rule shows. */
const GAP = 8;

export interface RulesRowHandle {
  /**
   * Takes the position in the rules array, from 0, not the key of a rule.
   */
  scrollToRule(index: number): void;
}

interface RulesRowProps {
  ref: Ref<RulesRowHandle>;
  rules: EditableRule[];
  options: RuleOptions;
  /**
   * The button for this sits in the head of the last rule, so an empty array draws none.
   */
  addRule: () => void;
  removeRule: (key: number) => void;
  handleChangeRule: (rule: EditableRule) => void;
  onEdit: (key: number) => void;
  reveal: (part: HostInstance) => void;
}

/** The rules side by side. It opens on the last one, and goes to each that is added. */
export function RulesRow({
  ref,
  rules,
  options,
  addRule,
  removeRule,
  handleChangeRule,
  onEdit,
  reveal,
}: RulesRowProps) {
  const width = useWindowDimensions().width - 2 * HORIZONTAL_PAGE_PADDING;
  const row = useRef<ScrollView>(null);
  const countLaidOut = useRef(0);
  // A page and the gap after it make one step: with a width of 350 the third rule, index 2, starts
  // at 2 * 358 = 716. The snap interval has to stay the same sum.
  const scrollToRule = (index: number, animated = true) =>
    row.current?.scrollTo({ x: index * (width + GAP), animated });
  useImperativeHandle(ref, () => ({ scrollToRule }));

  // Runs after layout, when the new page exists to scroll to; a scroll at the moment of adding
  // would stop at the old end.
  const followGrowth = () => {
    const before = countLaidOut.current;
    countLaidOut.current = rules.length;
    // Opening with three rules jumps to index 2 without animation, as the count before was 0. A
    // fourth one then glides to index 3. A removal or a change of width just records the count.
    if (rules.length > before) scrollToRule(rules.length - 1, before > 0);
  };

  return (
    <ScrollView
      alwaysBounceHorizontal={false}
      contentContainerStyle={styles.rules}
      decelerationRate="fast"
      horizontal
      keyboardShouldPersistTaps="always"
      onContentSizeChange={followGrowth}
      ref={row}
      showsHorizontalScrollIndicator={false}
      snapToInterval={width + GAP}
      style={styles.row}
    >
      {rules.map((rule, index) => (
        <View aria-label={`Правило ${index + 1}`} key={rule.key} role="group" style={{ width }}>
          <View style={styles.head}>
            <TextStyled accessibilityRole="header" style={style.container} title>
              Правило {index + 1}
            </TextStyled>
            {index === rules.length - 1 && (
              <IconButton icon={icons.AddIcon} onPress={addRule} title="Добавить правило" />
            )}
            <IconButton
              icon={icons.CloseBlackIcon}
              onPress={() => removeRule(rule.key)}
              title={`Удалить правило ${index + 1}`}
            />
          </View>
          <MonobrandRuleNotification
            onChange={handleChangeRule}
            onEdit={() => onEdit(rule.key)}
            options={options}
            reveal={reveal}
            rule={rule}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: -HORIZONTAL_PAGE_PADDING },
  rules: { gap: GAP, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 4 },
});
