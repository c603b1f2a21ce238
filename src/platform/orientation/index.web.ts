import { standIn } from '../shared/standIn';

declare module '../shared/standIn' {
  interface PhoneControls {
    orientation: { mayTurn: boolean };
  }
}

/** A browser's window has the shape that its user gives it; the wish is only noted. */
const controls = standIn('orientation', { mayTurn: false });

export async function letScreenTurn(mayTurn: boolean) {
  controls.mayTurn = mayTurn;
}
