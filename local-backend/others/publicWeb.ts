import { call } from '../core/call';
import type { Service } from '../core/service';
import { plain } from '../seller/doors';

/** As the operator's own, it relies on sizes without a unit. */
const NEWS_STYLE = `
body, p, td, li, div { font-family: "KumraTextSans-Regular", sans-serif; font-size: 15; line-height: 1.4; color: #1f2229 }
h2 { font-family: "Kumra DisplaySerif", serif; font-size: 18; font-weight: normal }
a { color: #0086bd }
img { display: block; max-width: 100%; height: auto }
table { width: 100%; border-collapse: collapse }
td, th { padding: 8px 4px; border-bottom: 1px solid #dedede; text-align: left }
`;

/** The operator's public site, of which the app needs the look of the news. */
export const publicWeb: Service = {
  addresses: ['/public-web'],
  refusal: (_status, reason) => ({ message: reason }),
  calls: [
    call(
      'GET /outfile/newsStyle.css',
      plain,
      {},
      () => new Response(NEWS_STYLE, { headers: { 'content-type': 'text/css; charset=utf-8' } }),
    ),
  ],
};
