import { Fragment } from 'react';
import { Image, Pressable, ScrollView, StyleSheet } from 'react-native';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

export interface SelectOption {
  id: string | number;
  label: string;
}

export interface OptionListProps<Option> {
  options: Option[];
  selectedId?: SelectOption['id'];
  onSelectOption: (option: Option) => void;
  testID?: string;
}

/** A short list of which one is chosen. */
export const OptionList = <Option extends SelectOption>({
  options,
  selectedId,
  onSelectOption,
  testID,
}: OptionListProps<Option>) => (
  <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list} testID={testID}>
    {options.map((option, index) => {
      const isChosen = option.id === selectedId;
      return (
        <Fragment key={index}>
          {index > 0 && <SeparatorLine />}
          <Pressable
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onSelectOption(option)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            testID={testId(testID, `Option${index}`)}
          >
            <TextStyled style={styles.label}>{option.label}</TextStyled>
            {isChosen && <Image source={icons.SelectIcon} />}
          </Pressable>
        </Fragment>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { paddingBottom: 16, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 56, paddingVertical: 8 },
  pressed: { opacity: 0.5 },
  label: { flex: 1 },
});
