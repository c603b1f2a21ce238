import { call } from '../core/call';
import { anybody } from '../core/headers';
import { html, htmlPage } from '../core/htmlPage';
import type { Service } from '../core/service';

const NAMES: Record<string, string> = { 'play-market': 'Google Play', 'app-store': 'App Store' };

/** Where a released app leads to its page in a store, this one ends at a page that says so. */
export const stores: Service = {
  addresses: ['/stores'],
  refusal: (_status, reason) => ({ message: reason }),
  calls: [
    call('GET /:store', anybody, {}, ({ path }) =>
      htmlPage(
        'Магазин приложений',
        html`<p>Здесь откроется страница приложения в ${NAMES[path.store] ?? 'магазине'}.</p>`,
      ),
    ),
  ],
};
