/*
 * Draws a popup that lists facts under a title, or a loader while the caller says the facts are
 * still on their way. The caller owns the loading flag and the facts themselves; closing goes
 * through the store. A second component draws a single fact, a caption with its lines below, and
 * is meant to be placed among the children of the sheet.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import type { PopupName } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { Popup } from '@/components/popups/Popup';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

interface InfoSheetProps {
  name: PopupName;
  /**
   * Serves twice: as the accessibility label of the popup, also during loading, and as the header
   * that scrolls with the facts.
   */
  title: string;
  isLoading: boolean;
  children: ReactNode;
  testID?: string;
}

/** A sheet that lists facts. */
export function InfoSheet({ name, title, isLoading, children, testID }: InfoSheetProps) {
  const dispatch = useAppDispatch();
  // The hook follows the window, so the limit on the list is worked out anew after a rotation: a
  // height of 800 lets the list grow to 600 before it scrolls.
  const { height } = useWindowDimensions();
  return (
    <Popup accessibilityLabel={title} name={name} testID={testID}>
      {isLoading ? (
        <Loader containerStyle={styles.loader} showLoader />
      ) : (
        <>
          <ScrollView
            alwaysBounceVertical={false}
            contentContainerStyle={styles.facts}
            style={{ flexGrow: 0, maxHeight: height * 0.75 }}
          >
            <TextStyled accessibilityRole="header" title>
              {title}
            </TextStyled>
            {children}
          </ScrollView>
          <Button onPress={() => dispatch(hidePopupAction())} title="Закрыть" type="secondary" />
        </>
      )}
    </Popup>
  );
}

interface DealerDetailsInfoListItemProps {
  title: string;
  /** A list stands line by line. */
  values?: string | string[];
  /** Stands for an empty text. */
  placeholder: string;
}

export function DealerDetailsInfoListItem({
  title,
  values,
  placeholder,
}: DealerDetailsInfoListItemProps) {
  // ['A', 'B'] becomes 'A,' and 'B.', while a plain string keeps its own ending. The placeholder
  // serves the string case alone; an empty array yields no lines.
  const lines = Array.isArray(values)
    ? values.map((value, index) => value + (index < values.length - 1 ? ',' : '.'))
    : [values || placeholder];
  return (
    <View style={styles.fact}>
      <TextStyled style={styles.caption}>{title}</TextStyled>
      {lines.map((line, index) => (
        <TextStyled key={index}>{line}</TextStyled>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { minHeight: 150 },
  facts: { paddingBottom: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  fact: { gap: 2, marginTop: 16 },
  caption: { fontSize: 12, color: colors.gray },
});
