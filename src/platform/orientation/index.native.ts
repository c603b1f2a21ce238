import { lockAsync, OrientationLock } from 'expo-screen-orientation';

// Phones with a notch refuse "ALL", for they never stand on their head.
export const letScreenTurn = (mayTurn: boolean) =>
  lockAsync(mayTurn ? OrientationLock.DEFAULT : OrientationLock.PORTRAIT_UP);
