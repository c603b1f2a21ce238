import { useState } from 'react';
import { log } from '../log';
import { otherApps } from '../otherApps';
import { randomBytes } from '../random';
import { json, needed, number, record, text } from '../shapes';

const policy = (key: string) =>
  [
    "default-src 'none'",
    `script-src 'nonce-${key}'`,
    "style-src 'unsafe-inline' https:",
    'img-src https: http: data:',
    'media-src https: http: data:',
    'font-src https: http: data: file:',
    "form-action 'none'",
    "base-uri 'none'",
  ].join('; ');

/** Without a document type the body would be at least as high as the view, and could never shrink. */
const MEASURABLE = 'body { display: flow-root; height: max-content !important }';

/**
 * Measures when something has arrived and when the width changes. It never follows the view's own
 * height: content that is sized by the view would grow without end.
 */
const ownScript = (key: string) => `(function () {
  var width = innerWidth;
  function tell(message) {
    message.key = '${key}';
    if (window.parent !== window) window.parent.postMessage(JSON.stringify(message), '*');
    else window.ReactNativeWebView.postMessage(JSON.stringify(message));
  }
  function measure() {
    if (document.body) tell({ height: Math.ceil(document.body.getBoundingClientRect().height) });
  }
  ['DOMContentLoaded', 'load', 'error', 'toggle', 'loadedmetadata'].forEach(function (name) {
    document.addEventListener(name, measure, true);
  });
  document.fonts.addEventListener('loadingdone', measure);
  addEventListener('load', function () { setTimeout(measure, 200); });
  addEventListener('resize', function () {
    if (width !== innerWidth) measure();
    width = innerWidth;
  });
  addEventListener('submit', function (event) { event.preventDefault(); }, true);
  addEventListener('click', function (event) {
    var link = event.composedPath().find(function (part) {
      return part.localName === 'a' || part.localName === 'area';
    });
    if (!link) return;
    event.preventDefault();
    tell({ link: link.getAttribute('href') });
  }, true);
})();`;

/**
 * What no policy stops: a page that asks to be replaced, and links that the own script cannot see,
 * in a closed shadow tree or in a frame that is written out.
 */
const WAYS_OUT = /http-equiv|shadowroot|srcdoc/gi;

/** The page with the rules before it, which nothing that follows can loosen. */
function guardedPage(html: string, key: string) {
  // As a text such a word reads the same; as the name of an attribute it is void.
  const staying = html.replace(WAYS_OUT, (name) => `&#${name.charCodeAt(0)};${name.slice(1)}`);
  return (
    `<meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy(key)}">` +
    `<meta name="referrer" content="no-referrer"><style>${MEASURABLE}</style>` +
    `<script nonce="${key}">${ownScript(key)}</script>${staying}`
  );
}

const pageMessage = json(record({ key: needed(text), height: number, link: text }));

function follow(link: string) {
  if (!/^(https?:\/\/|tel:|mailto:)/i.test(link)) return;
  // The failure would quote the address.
  otherApps.open(link.replaceAll(' ', '%20')).catch(() => log.warn('No app takes a page’s link'));
}

const newKey = () =>
  Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');

/** What both kinds of view share: the page to load, and what its messages mean. */
export function useGuardedPage(html: string, onShown?: () => void) {
  const [key] = useState(newKey);
  // A view without any height loads nothing on some phones.
  const [height, setHeight] = useState(1);

  const hear = (data: unknown) => {
    const message = pageMessage(data);
    if (message?.key !== key) return;
    if (message.link) follow(message.link.trim());
    if (message.height === undefined) return;
    setHeight(Math.max(message.height, 1));
    onShown?.();
  };

  return { page: guardedPage(html, key), height, hear };
}
