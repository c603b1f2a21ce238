import { useState } from 'react';
import { log } from '../log';
import { otherApps } from '../otherApps';
import { randomBytes } from '../random';
import { json, needed, number, record, text } from '../shapes';

interface Page {
  html: string;
  /** Where the app's own type faces lie, as a policy names it. */
  ownFaces: string;
  hasOutsideParts?: boolean;
}

function policy({ ownFaces, hasOutsideParts }: Page, key: string) {
  const outside = hasOutsideParts ? 'https: http:' : '';
  return [
    "default-src 'none'",
    `script-src 'nonce-${key}'`,
    `style-src 'unsafe-inline' ${hasOutsideParts ? 'https:' : ''}`,
    `img-src data: ${outside}`,
    `media-src data: ${outside}`,
    `font-src data: ${ownFaces} ${outside}`,
    "form-action 'none'",
    "base-uri 'none'",
  ].join('; ');
}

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
  addEventListener('focusin', function (event) {
    if (/write/.test(getComputedStyle(event.target).webkitUserModify)) event.target.blur();
  }, true);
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

/**
 * What is typed into a control, a page's style can tell a host by the face that it asks for. And a
 * frame, which no policy lets load, would leave a grey box.
 */
const CONTROLS_AND_FRAMES = /<\/?(?=input|textarea|select|button|i?frame|object|embed)/gi;

/** A link of the head greets its host before any policy is asked; the others leave black boxes. */
const OUTSIDE_PARTS = /<\/?(?=link|video|audio)/gi;

/** The page with the rules before it, which nothing that follows can loosen. */
function guardedPage(page: Page, key: string) {
  // As a text such a word reads the same; as the name of an attribute it is void.
  let staying = page.html.replace(WAYS_OUT, (name) => `&#${name.charCodeAt(0)};${name.slice(1)}`);
  // An element without a meaning shows what it holds, and nothing of its own.
  staying = staying.replace(CONTROLS_AND_FRAMES, '$&no-');
  if (!page.hasOutsideParts) staying = staying.replace(OUTSIDE_PARTS, '$&no-');
  return (
    `<meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy(page, key)}">` +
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

/** In points: beyond it a page is cut, or a few lines could bury all that follows them. */
const HIGHEST = { comment: 10_000, article: 100_000 };

/** What both kinds of view share: the page to load, and what its messages mean. */
export function useGuardedPage({
  html,
  ownFaces,
  hasOutsideParts,
  onShown,
}: Page & { onShown?: () => void }) {
  // By its style a page can tell its key to a host, which must not know that of the next one.
  const [keyed, setKeyed] = useState(() => ({ html, key: newKey() }));
  if (keyed.html !== html) setKeyed({ html, key: newKey() });
  // A view without any height loads nothing on some phones.
  const [height, setHeight] = useState(1);
  const highest = hasOutsideParts ? HIGHEST.article : HIGHEST.comment;

  const hear = (data: unknown) => {
    const message = pageMessage(data);
    if (message?.key !== keyed.key) return;
    if (message.link) follow(message.link.trim());
    if (message.height === undefined) return;
    setHeight(Math.min(Math.max(message.height, 1), highest));
    onShown?.();
  };

  return { page: guardedPage({ html, ownFaces, hasOutsideParts }, keyed.key), height, hear };
}
