/*
 * Lists the kinds of document as radio options and returns to the document form with the chosen
 * one. A tap moves the mark, reports the choice to the analytics and, after a short pause, opens
 * PassportInput with the new id. The id travels as a route parameter; the form itself is not
 * touched here.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { OptionRow } from '@/components/controls/OptionRow';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { documentTypes } from '../model/documentTypes';
import { useSaleStep } from '../useSaleStep';

const SCREEN = 'SelectDocumentTypeScreen';

/** The mark is seen in its new place before the list goes. */
const PAUSE = 100;

/** Which kind of document the client shows. */
export function SelectDocumentTypeScreen() {
  const { track, open } = useSaleStep('document');
  // The parameter gives only the first mark; from then on the state follows the taps.
  const [chosenId, setChosenId] = useState(useSellerParams<'SelectDocumentType'>().documentTypeId);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, going back during the pause would still open the form with the tapped kind.
  useEffect(() => () => clearTimeout(leaving.current), []);

  const choose = (documentTypeId: number, name: string) => {
    setChosenId(documentTypeId);
    track('Client_Document', 'client_docs_choose_doc', name);
    // If another row is tapped within the pause, the earlier choice is dropped and only the last
    // one is opened, though both have been tracked.
    clearTimeout(leaving.current);
    leaving.current = setTimeout(() => open('PassportInput', { documentTypeId }), PAUSE);
  };

  return (
    <ScreenWrapper headerTitle="Документ клиента" isShowRightButton={false} testID={SCREEN}>
      <ScrollView accessibilityRole="radiogroup" contentContainerStyle={styles.list}>
        {documentTypes.map(({ id, name }) => (
          <OptionRow
            isChosen={id === chosenId}
            key={id}
            onPress={() => choose(id, name)}
            style={styles.row}
            testID={testId(SCREEN, `Kind${id}`)}
          >
            <TextStyled>{name}</TextStyled>
          </OptionRow>
        ))}
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: HORIZONTAL_PAGE_PADDING, paddingBottom: 16 },
  row: { gap: 12, minHeight: 54, borderBottomWidth: 1, borderBottomColor: colors.verySlightBlue },
});
