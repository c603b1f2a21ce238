import { useEffect, useRef, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { documentTypes } from '../model/documentTypes';
import { useSaleStep } from '../shared/useSaleStep';

const SCREEN = 'SelectDocumentTypeScreen';

/** The mark is seen in its new place before the list goes. */
const PAUSE = 100;

/** Which kind of document the client shows. */
export function SelectDocumentTypeScreen() {
  const { track, open } = useSaleStep('document');
  const [chosenId, setChosenId] = useState(useSellerParams<'SelectDocumentType'>().documentTypeId);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);

  const choose = (documentTypeId: number, name: string) => {
    setChosenId(documentTypeId);
    track('Client_Document', 'client_docs_choose_doc', name);
    clearTimeout(leaving.current);
    leaving.current = setTimeout(() => open('PassportInput', { documentTypeId }), PAUSE);
  };

  return (
    <ScreenWrapper headerTitle="Документ клиента" isShowRightButton={false} testID={SCREEN}>
      <ScrollView accessibilityRole="radiogroup" contentContainerStyle={styles.list}>
        {documentTypes.map(({ id, name }) => (
          <Pressable
            accessibilityRole="radio"
            aria-checked={id === chosenId}
            key={id}
            onPress={() => choose(id, name)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            testID={testId(SCREEN, `Kind${id}`)}
          >
            <TextStyled style={styles.name}>{name}</TextStyled>
            <Image source={icons.SelectIcon} style={id !== chosenId && styles.unseen} />
          </Pressable>
        ))}
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: HORIZONTAL_PAGE_PADDING, paddingBottom: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.verySlightBlue,
  },
  pressed: { opacity: 0.5 },
  name: { flex: 1 },
  // It keeps its room, so that no line breaks anew when the mark moves.
  unseen: { opacity: 0 },
});
