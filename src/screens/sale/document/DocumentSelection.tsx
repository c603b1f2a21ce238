/*
 * Draws a pressable row with the name of the current document kind, looked up from its id, and
 * reports a tap to its owner. It keeps no state.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { getDocumentType } from '../model/documentTypes';

interface DocumentSelectionProps {
  documentTypeId: number;
  /**
   * Opening the list is left to the owner; PassportInputScreen delays it a little so that the
   * pressed style below can be seen.
   */
  onDocumentTypePress: () => void;
  testID?: string;
}

/** Names the kind of the document, and leads to the list of kinds. */
export const DocumentSelection = (props: DocumentSelectionProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={props.onDocumentTypePress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    testID={props.testID}
  >
    <View style={styles.texts}>
      <TextStyled>Документ</TextStyled>
      <TextStyled style={styles.name}>{getDocumentType(props.documentTypeId)}</TextStyled>
    </View>
    <Image source={icons.ChevronRightBlackIcon} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: 4 },
  name: { color: colors.gray },
});
