import { useEffect, useEffectEvent, useState } from 'react';
import type { PdfViewProps } from './index';

interface Keeping {
  /** Puts the content where the platform's view can read it, and answers where. */
  keep(content: Uint8Array<ArrayBuffer>): string;
  forget(place: string): void;
}

const PDF_MARK = '%PDF-';
/** The format lets a little stand before its mark. */
const START_LENGTH = 1024;
/** Enough for a contract over a slow line; a dead one would be waited for without end. */
const LONGEST_WAIT = 60_000;

async function fetchPdf(address: string, options: RequestInit) {
  const answer = await fetch(address, options);
  if (!answer.ok) throw new Error(`The download ended with status ${answer.status}`);
  const content = new Uint8Array(await answer.arrayBuffer());
  const start = String.fromCharCode(...content.subarray(0, START_LENGTH));
  if (!start.includes(PDF_MARK)) throw new Error('The file is no PDF');
  return content;
}

/** Where the file of a view lies, for as long as that view is there. */
export function useFetchedFile({ address, headers, onLoad, onError }: PdfViewProps, at: Keeping) {
  const [place, setPlace] = useState<string>();
  const fetchFile = useEffectEvent((from: string, signal: AbortSignal) =>
    fetchPdf(from, { headers, signal }),
  );
  const succeed = useEffectEvent(onLoad);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    let kept: string | undefined;
    const timer = setTimeout(() => {
      controller.abort();
      fail(new Error('The file did not come in time'));
    }, LONGEST_WAIT);
    fetchFile(address, signal)
      .then((content) => {
        if (signal.aborted) return;
        kept = at.keep(content);
        setPlace(kept);
        succeed();
      })
      .catch((error) => !signal.aborted && fail(error))
      .finally(() => clearTimeout(timer));
    return () => {
      clearTimeout(timer);
      controller.abort();
      if (kept) at.forget(kept);
    };
  }, [address, at]);
  return place;
}
