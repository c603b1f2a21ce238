import { useEffect, useEffectEvent, useState } from 'react';
import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { BarcodeCameraProps } from './index';
import { ReadingCamera } from './ReadingCamera';

declare module '../shared/standIn' {
  interface PhoneControls {
    barcodeScanner: {
      /** Holds a barcode before the camera; answers whether one was reading. */
      read(data: string): boolean;
    };
  }
}

const heldUp = listeners<string>();
let readingCameras = 0;

standIn('barcodeScanner', {
  read(data) {
    const isSeen = readingCameras > 0;
    heldUp.tell(data);
    return isSeen;
  },
});

/** The library doesn't wait for its picture to resume, which fails when the scanner is left first. */
function excuseInterruptedPicture(event: PromiseRejectionEvent) {
  const { reason } = event;
  const isAborted = reason instanceof DOMException && reason.name === 'AbortError';
  if (isAborted && reason.message.includes('play()')) event.preventDefault();
}

/** Left to itself, the reader would fetch its WebAssembly from a stranger's server. */
async function prepareReader() {
  globalThis.addEventListener?.('unhandledrejection', excuseInterruptedPicture);
  const { prepareZXingModule } = await import('barcode-detector');
  const address: string = require('zxing-wasm/reader/zxing_reader.wasm');
  prepareZXingModule({ overrides: { locateFile: () => address } });
}

let preparation: Promise<void> | undefined;

export function BarcodeCamera(props: BarcodeCameraProps) {
  const [isPrepared, setPrepared] = useState(false);
  const read = useEffectEvent(props.onRead);
  const fail = useEffectEvent(props.onFailure);

  useEffect(() => {
    preparation ??= prepareReader();
    preparation.then(
      () => setPrepared(true),
      () => {
        preparation = undefined;
        fail();
      },
    );
  }, []);

  useEffect(() => {
    if (props.paused) return;
    readingCameras += 1;
    const stop = heldUp.add((data) => read(data));
    return () => {
      readingCameras -= 1;
      stop();
    };
  }, [props.paused]);

  return isPrepared ? <ReadingCamera {...props} /> : null;
}
