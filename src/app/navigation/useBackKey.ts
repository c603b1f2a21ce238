import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { appLifecycle } from '@/platform/appLifecycle';
import { closePopup } from './usePopupBeforeBack';

/** While the screen is in front, the back key does this in place of leading back; a popup goes first. */
export function useBackKey(step: () => unknown) {
  const isInFront = useIsFocused();
  const onKey = useEffectEvent(() => {
    if (!closePopup()) step();
    return true;
  });
  useEffect(() => (isInFront ? appLifecycle.onBackKey(() => onKey()) : undefined), [isInFront]);
}
