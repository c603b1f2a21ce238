import { browserVersion } from '../scripts/browserVersion';
import { provideChromium } from '../scripts/chromium';

/** What the roads need before the first one starts. */
export default () => Promise.all([provideChromium(), browserVersion()]);
