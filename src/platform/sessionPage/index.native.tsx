/*
 * Shows the site in the system's web view, where an injected script posts the markup of a loaded
 * page back to `onMarkup`. A retry and a dead process both end in a new view instead of a reload.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { SessionPageProps } from './index';

/**
 * The closing `true` gives the script a plain value to end on, without which the library warns
 * that it may fail silently.
 */
const TELL_MARKUP =
  'window.ReactNativeWebView.postMessage(document.documentElement.innerHTML); true';

export function SessionPage({
  ref,
  address,
  title,
  onMarkup,
  loader,
  substitute,
}: SessionPageProps) {
  const view = useRef<WebView>(null);
  // Serves as the view's key: going from 0 to 1 makes React drop the old view and mount another,
  // which starts at `address` with no history.
  const [attempt, setAttempt] = useState(0);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }));
  // A view that never had a page has none to load again, and one whose process died is of no use.
  const beginAnew = () => setAttempt((last) => last + 1);

  return (
    <WebView
      accessibilityLabel={title}
      allowsBackForwardNavigationGestures
      allowsInlineMediaPlayback
      injectedJavaScript={TELL_MARKUP}
      key={attempt}
      mediaPlaybackRequiresUserAction
      onContentProcessDidTerminate={beginAnew}
      onMessage={({ nativeEvent }) => onMarkup(nativeEvent.data)}
      onRenderProcessGone={beginAnew}
      ref={view}
      renderError={() => <View style={StyleSheet.absoluteFill}>{substitute(beginAnew)}</View>}
      renderLoading={() => loader}
      setSupportMultipleWindows={false}
      sharedCookiesEnabled
      source={{ uri: address }}
      startInLoadingState
      thirdPartyCookiesEnabled
    />
  );
}
