import type { WebPageProps } from './index';

/** As to a stranger: the app's own server gives out pages too, which could read what the app stores. */
const PERMITTED = 'allow-forms allow-popups allow-popups-to-escape-sandbox allow-scripts';

export const WebPage = ({ address, title, onLoadEnd }: WebPageProps) => (
  <iframe
    onLoad={onLoadEnd}
    referrerPolicy="no-referrer"
    sandbox={PERMITTED}
    src={address}
    style={{ flex: 1, border: 0 }}
    title={title}
  />
);
