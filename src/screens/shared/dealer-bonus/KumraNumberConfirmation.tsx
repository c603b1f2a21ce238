/*
 * Draws an icon beside a sentence whose link opens the explanation of the bonus through
 * `showPopupAction`. It checks no number itself: whoever renders it must already know that the
 * statement is true.
 */
import { Image, StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextWithLink } from '@/components/text/TextWithLink';

/** Says that the dealer bonus goes to the seller's own number. */
export function KumraNumberConfirmation({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.row} testID={testID}>
      <Image source={icons.ConfirmIcon} />
      <TextWithLink
        link="бонусы"
        onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.DEALER_BONUS_INFO_POPUP }))}
        style={styles.text}
        testID={testId(testID, 'Link')}
        text="На этот номер начисляются"
      />
    </View>
  );
}

/**
 * The text takes the width that the icon leaves, so a long sentence wraps inside the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
