import { browserVersion } from '../scripts/browserVersion';
import { provideChromium } from '../scripts/chromium';
import { buildKitPage } from './kit-page/serve';

/** What the roads need before the first one starts. */
export default () => Promise.all([provideChromium(), browserVersion(), buildKitPage()]);
