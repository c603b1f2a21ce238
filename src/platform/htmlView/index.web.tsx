import { useEffect, useEffectEvent, useRef } from 'react';
import { localBackEndAddress } from '../localBackEnd';
import { useGuardedPage } from './guardedPage';
import type { HtmlViewProps } from './index';

export function HtmlView({ title, isScrollable = false, testID, ...content }: HtmlViewProps) {
  const { page, height, hear } = useGuardedPage({ ...content, ownFaces: ownFaces() });
  return (
    <Frame
      // Another page in the same frame would become a step of the browser's history.
      key={page}
      {...{ page, height, hear, isScrollable, title, testID }}
    />
  );
}

type FrameProps = ReturnType<typeof useGuardedPage> &
  Pick<HtmlViewProps, 'isScrollable' | 'title' | 'testID'>;

function Frame({ page, height, hear, isScrollable, title, testID }: FrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const onMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow) hear(data);
  });

  useEffect(() => {
    if (!frame.current) return;
    // Written into the frame itself, a page would not be laid out as leniently as on a phone.
    const address = URL.createObjectURL(new Blob([page], { type: 'text/html' }));
    const listener = (event: MessageEvent) => onMessage(event);
    addEventListener('message', listener);
    frame.current.contentWindow?.location.replace(address);
    return () => {
      removeEventListener('message', listener);
      URL.revokeObjectURL(address);
    };
  }, [page]);

  return (
    <iframe
      data-testid={testID}
      ref={frame}
      // Without the app's origin, under which the tokens are stored.
      sandbox="allow-scripts"
      scrolling={isScrollable ? 'auto' : 'no'}
      style={{ flex: 'none', width: '100%', height, border: 0 }}
      title={title}
    />
  );
}

const ownFaces = () => `${localBackEndAddress()}/fonts/`;

export const fontSource = (fontName: string) =>
  `url("${ownFaces()}${fontName}.woff2") format("woff2")`;
