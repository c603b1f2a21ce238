import { FlatList, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, HORIZONTAL_PAGE_PADDING } from '@/components/theme';
import type { AddressLevel, Suggestion } from '../../model/address';
import { labelOf } from './addressForm';

const ID = 'AddressSuggestionScreen';

const TITLES = {
  Region: 'Регион',
  City: 'Город / Населенный пункт',
  Street: 'Улица',
  House: 'Дом',
};

interface AddressSuggestionScreenComponentProps {
  level: AddressLevel;
  input: string;
  /** None before a search has been answered. */
  suggestions?: Suggestion[];
  isLoading: boolean;
  onInput: (text: string) => void;
  /** Without a suggestion the level is emptied. */
  onChoose: (suggestion?: Suggestion) => void;
  onReturn: () => void;
}

export function AddressSuggestionScreenComponent({
  level,
  input,
  suggestions,
  isLoading,
  onInput,
  onChoose,
  onReturn,
}: AddressSuggestionScreenComponentProps) {
  const row = ({ item }: { item: Suggestion }) => {
    // Two villages of one name differ in nothing else.
    const district = level === 'City' && item.SearchAccuracy.DistrictWithType;
    return (
      <Pressable
        accessibilityRole="button"
        onPress={() => onChoose(item)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <TextStyled>{labelOf(level, item)}</TextStyled>
        {district ? <TextStyled style={styles.district}>{district}</TextStyled> : null}
      </Pressable>
    );
  };
  const found =
    suggestions?.length === 0 ? (
      <NotFound onReturn={onReturn} />
    ) : (
      <FlatList
        contentContainerStyle={styles.page}
        data={suggestions}
        ItemSeparatorComponent={SeparatorLine}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="always"
        renderItem={row}
        testID={testId(ID, 'Suggestions')}
      />
    );

  return (
    <ScreenWrapper
      disableTouchable
      headerTitle={TITLES[level]}
      isShowRightButton={false}
      testID={ID}
    >
      <View style={[styles.page, styles.field]}>
        <TextInputWithIcon
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus
          fieldTitle={TITLES[level]}
          icon={input ? icons.CloseBlackIcon : undefined}
          iconLabel="Удалить"
          onChangeText={onInput}
          onPressIcon={() => onChoose()}
          testID={testId(ID, 'Input')}
          value={input}
        />
      </View>
      {isLoading ? <Loader containerStyle={styles.loading} showLoader /> : found}
    </ScreenWrapper>
  );
}

const NotFound = ({ onReturn }: { onReturn: () => void }) => (
  <ScrollView
    contentContainerStyle={[styles.page, styles.notFound]}
    keyboardShouldPersistTaps="always"
  >
    <TextStyled title>Ничего не нашли</TextStyled>
    <TextStyled style={styles.advice}>
      Убедись, что правильно написал. Если все верно, значит, этот адрес пока не сможем подключить.
    </TextStyled>
    <ButtonOneTap onPress={onReturn} testID={testId(ID, 'Return')} title="Вернуться" />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  field: { paddingVertical: 8 },
  loading: { paddingVertical: 32 },
  row: { justifyContent: 'center', gap: 2, minHeight: 52, paddingVertical: 8 },
  pressed: { opacity: 0.5 },
  district: { fontSize: 12, color: colors.gray },
  notFound: { alignItems: 'center', gap: 12, paddingTop: 24 },
  advice: { marginBottom: 8, color: colors.gray, textAlign: 'center' },
});
