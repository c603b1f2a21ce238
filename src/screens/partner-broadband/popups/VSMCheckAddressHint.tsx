/*
 * Shows nothing for the first ten seconds after mounting, then a card with a cancel button.
 * Pressing it hides the card and dispatches a thunk that switches the loading state off and aborts
 * the request through the controller kept in the store.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { saveControllerAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { type AppDispatch, type RootState, useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';

/** Most checks are over by then. */
const PATIENCE = 10_000;

/** Ends the running tariffs request; the screen that sent it handles its failure. */
const cancelCheck = () => (dispatch: AppDispatch, getState: () => RootState) => {
  dispatch(toggleAppLoadingAction(false));
  // Has to come before the next dispatch, which clears the controller from the store. With no
  // controller saved there is nothing to abort, and the loading state still goes off.
  getState().app.controller?.abort();
  dispatch(saveControllerAction());
};

/** Offers to cancel a check of the partner's address that takes long. */
export function VSMCheckAddressHint({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const [isShown, setShown] = useState(false);

  useEffect(() => {
    const waiting = setTimeout(() => setShown(true), PATIENCE);
    // A hint that unmounts early takes its timer with it, and the next mounting waits the full
    // time again.
    return () => clearTimeout(waiting);
  }, []);

  if (!isShown) return null;
  return (
    <View style={styles.card} testID={testID}>
      <TextStyled style={styles.text} testID={testId(testID, 'TextStyled')}>
        Проверяем возможность подключения. Это может занять пару минут.
      </TextStyled>
      <ButtonOneTap
        onPress={() => {
          // The effect runs once per mounting, so the card stays hidden until the hint is mounted
          // anew.
          setShown(false);
          dispatch(cancelCheck());
        }}
        testID={testId(testID, 'ButtonOneTap')}
        title="Отменить проверку"
        type="secondary"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 20,
    marginHorizontal: 23,
    paddingTop: 20,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  text: { textAlign: 'center' },
});
