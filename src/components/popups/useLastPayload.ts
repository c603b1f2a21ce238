import { useState } from 'react';
import type { PopupName } from '@/app/config/popupNames';
import { useAppSelector } from '@/app/store/store';

/** What a popup was last opened with: its sheet keeps its words while it slides away. */
export function useLastPayload(name: PopupName) {
  const opened = useAppSelector(({ app }) => (app.popup?.name === name ? app.popup : undefined));
  const [last, setLast] = useState(opened);
  if (opened && opened !== last) setLast(opened);
  return last;
}
