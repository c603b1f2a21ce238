/** A browser has no proxy of its own. */
export { localProxy as cryptoPro } from './localProxy';
