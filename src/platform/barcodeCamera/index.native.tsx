export { ReadingCamera as BarcodeCamera } from './ReadingCamera';
