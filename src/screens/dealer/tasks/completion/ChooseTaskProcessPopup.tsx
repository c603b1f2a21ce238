/*
 * Lists the values of a single variable in a popup and hands the pressed one to its parent. It
 * keeps no state: the parent decides which variable is offered and which value is marked as
 * chosen.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { Popup } from '@/components/popups/Popup';
import { getDecisionTitle, getProcessTitle } from '../titles';
import { ChoiceRow } from './SheetRow';
import type { Variable } from './stepForm';

interface ChooseTaskProcessPopupProps {
  /** The one whose row was pressed last. */
  variable?: Variable;
  selectedDecision?: string;
  /**
   * Receives the raw value, not the title that the row shows for it.
   */
  onSelect: (value: string) => void;
  testID?: string;
}

/** Offers the values of one of a step's variables. */
export function ChooseTaskProcessPopup({
  variable: { name, values } = { name: '', values: [] },
  selectedDecision,
  onSelect,
  testID,
}: ChooseTaskProcessPopupProps) {
  // Until a row has been pressed the defaults give an empty list. Values serve as keys, so they
  // must be distinct within a variable.
  return (
    <Popup
      name={POPUP_NAMES.DEALER_CHOOSE_TASK_PROCESS}
      testID={testID}
      title={getProcessTitle(name)}
    >
      <ScrollView alwaysBounceVertical={false} style={styles.values}>
        {values.map((value, index) => (
          <ChoiceRow
            isChosen={value === selectedDecision}
            isLast={index === values.length - 1}
            key={value}
            onPress={() => onSelect(value)}
            value={getDecisionTitle(name, value) || value}
          />
        ))}
      </ScrollView>
    </Popup>
  );
}

const styles = StyleSheet.create({ values: { flexGrow: 0, marginTop: 8, marginBottom: 16 } });
