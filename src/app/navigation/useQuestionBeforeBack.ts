import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import type { PopupName } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { closePopup } from './usePopupBeforeBack';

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
          if (!closePopup()) store.dispatch(showPopupAction({ name }));
          return true;
        }),
      [name],
    ),
  );
}
