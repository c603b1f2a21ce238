/*
 * Draws options as rows in a scrolling sheet, marks the selected one and reports a tap with the
 * whole option. It holds no selection itself: the mark moves when the parent passes another
 * selectedId.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { OptionRow } from '@/components/controls/OptionRow';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { SheetScrollView } from '@/components/popups/PopupScrolling';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

export interface SelectOption {
  /**
   * Compared with selectedId by strict equality, so 5 and '5' are different ids.
   */
  id: string | number;
  label: string;
}

/**
 * Generic, so that a caller can hang its own data on an option and get it back, typed, in
 * onSelectOption.
 */
export interface OptionListProps<Option> {
  options: Option[];
  /**
   * When undefined, no row is marked.
   */
  selectedId?: SelectOption['id'];
  onSelectOption: (option: Option) => void;
  testID?: string;
}

/** A short list of which one is chosen, in a sheet or on a page. */
export const OptionList = <Option extends SelectOption>({
  options,
  selectedId,
  onSelectOption,
  testID,
}: OptionListProps<Option>) => (
  <SheetScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list} testID={testID}>
    {options.map((option, index) => (
      <Fragment key={index}>
        {index > 0 && <SeparatorLine />}
        <OptionRow
          isChosen={option.id === selectedId}
          onPress={() => onSelectOption(option)}
          testID={testId(testID, `Option${index}`)}
        >
          <TextStyled>{option.label}</TextStyled>
        </OptionRow>
      </Fragment>
    ))}
  </SheetScrollView>
);

const styles = StyleSheet.create({
  list: { paddingBottom: 16, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
