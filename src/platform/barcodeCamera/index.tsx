import type { ReactNode } from 'react';

export interface BarcodeCameraProps {
  torchOn: boolean;
  /** The picture stands still, and nothing is reported. */
  paused: boolean;
  /** Hears the data of every barcode of a known kind, as often as the camera reads it. */
  onRead: (data: string) => void;
  /** There is no camera, or it doesn't start. */
  onFailure: () => void;
}

/** The back camera's picture, which fills its parent; the camera runs as long as it is there. */
export declare function BarcodeCamera(props: BarcodeCameraProps): ReactNode;
