import { useEffect, useState } from 'react';
import { fonts } from './fonts';

/** Longer than this nobody looks at an empty page for the sake of a type face. */
const LONGEST_WAIT = 3000;

/** Of the device's own faces, for one that cannot be fetched; a browser would take a serif face. */
const SUBSTITUTES = 'local("Roboto"), local("Arial"), local("Liberation Sans")';

function load(name: string) {
  const source = `url(/fonts/${name}.woff2) format("woff2"), ${SUBSTITUTES}`;
  // Made for every weight, so that no browser thickens a bold face once more.
  const face = new FontFace(name, source, { weight: '1 1000', display: 'swap' });
  document.fonts.add(face);
  return face.load();
}

let isSettled = false;
const settled = Promise.race([
  Promise.allSettled(Object.values(fonts).map(load)),
  new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT)),
]).then(() => {
  isSettled = true;
});

export function useBrandFonts() {
  const [isReady, setReady] = useState(isSettled);
  useEffect(() => {
    settled.then(() => setReady(true));
  }, []);
  return isReady;
}
