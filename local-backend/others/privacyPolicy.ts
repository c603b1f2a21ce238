import { call } from '../core/call';
import { anybody } from '../core/headers';
import { html, htmlPage } from '../core/htmlPage';
import type { Service } from '../core/service';

/** Where a released app leads to the operator's own page, this one ends at a page that says so. */
export const privacyPolicy: Service = {
  addresses: ['/privacy-policy'],
  refusal: (_status, reason) => ({ message: reason }),
  calls: [
    call('GET /', anybody, {}, () =>
      htmlPage('Оператор Kumra', html`<p>Здесь откроется политика конфиденциальности.</p>`),
    ),
  ],
};
