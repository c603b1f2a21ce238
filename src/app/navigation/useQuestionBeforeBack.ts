import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import type { PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';

/**
 * For a screen whose entries would be lost: the hardware back key asks what the close button asks,
 * and no swipe leads back.
 */
export function useQuestionBeforeBack(name: PopupName) {
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  useFocusEffect(
    useCallback(
      () =>
        appLifecycle.onBackKey(() => {
          const isPopupOpen = store.getState().app.popup !== undefined;
          store.dispatch(isPopupOpen ? hidePopupAction() : showPopupAction({ name }));
          return true;
        }),
      [name],
    ),
  );
}
