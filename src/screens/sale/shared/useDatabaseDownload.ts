import { useEffect, useRef, useState } from 'react';
import { setRegulaDownloadedAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { regularAPI } from './regularAPI';

const setDownloaded = (isDownloaded: boolean) =>
  store.dispatch(setRegulaDownloadedAction(isDownloaded));

/** Downloads the recognition database for a screen that shows how that goes. */
export function useDatabaseDownload() {
  /** In whole per cent; none before the first report. */
  const [progress, setProgress] = useState<string>();
  // Only the last attempt counts, and none once the screen has gone.
  const awaited = useRef<object>(undefined);
  useEffect(
    () => () => {
      awaited.current = undefined;
    },
    [],
  );

  /** Tells how the attempt ended: with the reader's text when it failed. */
  const download = async (onEnd: (failure?: string) => void) => {
    const attempt = {};
    awaited.current = attempt;
    setDownloaded(false);
    const failure = await regularAPI
      .downloadDatabase(({ msg }) => {
        if (msg && awaited.current === attempt) setProgress(msg.split('.')[0]);
      })
      .then(
        () => undefined,
        (error) => String(error),
      );
    // True also when nobody waits for it any more.
    if (failure === undefined) setDownloaded(true);
    if (awaited.current === attempt) onEnd(failure);
  };

  return {
    progress,
    download,
    forget: () => {
      awaited.current = undefined;
    },
  };
}
