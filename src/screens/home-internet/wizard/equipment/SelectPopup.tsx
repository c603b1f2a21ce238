/*
 * Shows an OptionList in a popup sheet and closes the sheet after one choice. The caller opens it
 * by name through the store, and the props not used here pass on to the list.
 */
import { useWindowDimensions, View } from 'react-native';
import type { PopupName } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { OptionList, type OptionListProps, type SelectOption } from '../frame/OptionList';

const MOST_OF_SCREEN = 0.85;

interface SelectPopupProps<Option> extends OptionListProps<Option> {
  name: PopupName;
  /** Names the sheet for screen readers. */
  label: string;
}

export function SelectPopup<Option extends SelectOption>({
  name,
  label,
  onSelectOption,
  testID,
  ...list
}: SelectPopupProps<Option>) {
  const { height } = useWindowDimensions();
  // Reads the store at the moment of the tap, not a value from the last render, so a second tap is
  // refused even before React renders again.
  const choose = (option: Option) => {
    // A second tap on the sheet that slides away would take the choice back.
    if (store.getState().app.popup?.name !== name) return;
    onSelectOption(option);
    store.dispatch(hidePopupAction());
  };
  // On a window 800 high the list may take 680; a shorter list keeps its own height.
  return (
    <Popup accessibilityLabel={label} name={name} testID={testID}>
      <View style={{ flexShrink: 1, maxHeight: height * MOST_OF_SCREEN }}>
        <OptionList {...list} onSelectOption={choose} testID={testId(testID, 'OptionList')} />
      </View>
    </Popup>
  );
}
