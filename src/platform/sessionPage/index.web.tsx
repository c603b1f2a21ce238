/*
 * Shows a site in a sandboxed frame that never fetches its pages: the app fetches the markup with
 * the jar's cookies and hands it over as `srcDoc`. A clicked link comes back as a message, which
 * lengthens the trail within the same origin or else may go to another app. Each new trail starts
 * a fetch, and its result counts only for that very array.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { log } from '../log';
import { otherApps } from '../otherApps';
import { answer, text } from '../shapes';
import { cookieJar } from '../shared/cookieJar';
import type { SessionPageProps } from './index';

const LONGEST_WAIT = 30_000;

/** No script may send a "Cookie" header; the local portal reads it under this name too. */
async function fetchPage(address: string) {
  const { origin } = new URL(address);
  // The whole origin must match, so a cookie kept for another port or scheme is not sent.
  const own = cookieJar.cookies.filter((cookie) => cookie.origin === origin);
  const response = await fetch(address, {
    headers: { 'X-Cookie': own.map(({ name, value }) => `${name}=${value}`).join('; ') },
    signal: AbortSignal.timeout(LONGEST_WAIT),
  });
  if (!response.ok) throw new Error(`The page came with status ${response.status}`);
  return response.text();
}

/** The frame could not send the cookies itself, so it hands its links to the app. */
const HAND_LINKS_OVER = `<script>addEventListener('click', (event) => {
  const link = event.target.closest('a[href]');
  if (!link) return;
  event.preventDefault();
  parent.postMessage({ link: link.getAttribute('href') }, '*');
}, true)</script>`;

/**
 * Reads whatever was posted, even null, as a record, so taking `link` out of it cannot throw.
 */
const pageMessage = answer({ link: text });

export function SessionPage({
  ref,
  address,
  title,
  onMarkup,
  loader,
  substitute,
}: SessionPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  /** The pages so far, the present one last. Every new list is a new load. */
  const [trail, setTrail] = useState([address]);
  // Keeps the trail it was loaded for; no markup means that the fetch failed.
  const [loaded, setLoaded] = useState<{ trail: string[]; markup?: string }>();
  const present = trail.at(-1) ?? address;

  useImperativeHandle(ref, () => ({
    // From two pages the first remains; with one, the same array comes back, so nothing is loaded
    // again.
    goBack: () => setTrail((last) => (last.length > 1 ? last.slice(0, -1) : last)),
  }));

  // Calls the newest `onMarkup` without being a dependency, so a new callback from the parent
  // causes no new fetch.
  const tell = useEffectEvent(onMarkup);
  useEffect(() => {
    // Cleared once the trail changes or the page goes, so a late answer cannot cover a newer one.
    let isWanted = true;
    fetchPage(present)
      .catch(() => log.warn('A page of the site did not come'))
      .then((markup) => {
        if (!isWanted) return;
        setLoaded({ trail, markup: markup ?? undefined });
        if (markup) tell(markup);
      });
    return () => {
      isWanted = false;
    };
  }, [trail, present]);

  useEffect(() => {
    const follow = ({ source, data }: MessageEvent) => {
      const { link } = pageMessage(data);
      // Other windows can post here too, so the sender must be this frame. The link is the bare
      // attribute and needs the present address as its base: 'list?page=2' on '/a/b' leads to
      // '/a/list?page=2'.
      if (source !== frame.current?.contentWindow || !link || !URL.canParse(link, present)) return;
      const { href, origin, protocol } = new URL(link, present);
      if (origin === new URL(present).origin) setTrail((last) => [...last, href]);
      else if (/^(https?|tel|mailto):$/.test(protocol)) {
        otherApps.open(href).catch(() => log.warn('No app takes a page’s link'));
      }
    };
    addEventListener('message', follow);
    return () => removeEventListener('message', follow);
  }, [present]);

  // Compared by identity: until the present array has its result, the loader shows.
  if (loaded?.trail !== trail) return loader;
  // The copy holds the same addresses but is a new array, which is what sets off another fetch.
  if (loaded.markup === undefined) return substitute(() => setTrail([...trail]));
  return (
    <iframe
      ref={frame}
      // Without the app's origin, under which the tokens are stored.
      sandbox="allow-scripts"
      srcDoc={loaded.markup + HAND_LINKS_OVER}
      style={{ flex: 1, border: 0 }}
      title={title}
    />
  );
}
