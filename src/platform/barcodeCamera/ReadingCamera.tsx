import { type BarcodeScanningResult, type BarcodeSettings, CameraView } from 'expo-camera';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { log } from '../log';
import type { BarcodeCameraProps } from './index';

/** Every kind that can hold the number of a card; one that is not named here is not read. */
const SETTINGS: BarcodeSettings = {
  barcodeTypes: [
    'code128',
    'code39',
    'code93',
    'codabar',
    'itf14',
    'qr',
    'datamatrix',
    'pdf417',
    'aztec',
  ],
};

/** The library's camera, which is the same on phones and in browsers. */
export function ReadingCamera({ torchOn, paused, onRead, onFailure }: BarcodeCameraProps) {
  const camera = useRef<CameraView>(null);
  const isFrozen = useRef(false);

  // Browsers keep the first handler for good, and Android restarts the camera when it is taken away.
  const reader = useRef<typeof onRead>(undefined);
  useEffect(() => {
    reader.current = paused ? undefined : onRead;
  });
  const report = ({ type, data }: BarcodeScanningResult) => {
    if (type !== 'unknown') reader.current?.(data);
  };

  useEffect(() => {
    if (isFrozen.current === paused) return;
    isFrozen.current = paused;
    const change = paused ? camera.current?.pausePreview() : camera.current?.resumePreview();
    change?.catch((error) => log.warn('The camera does not follow the pause', error));
  }, [paused]);

  return (
    <CameraView
      barcodeScannerSettings={SETTINGS}
      enableTorch={torchOn}
      facing="back"
      onBarcodeScanned={report}
      onMountError={onFailure}
      ref={camera}
      style={StyleSheet.absoluteFill}
    />
  );
}
