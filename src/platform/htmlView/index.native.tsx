import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { useGuardedPage } from './guardedPage';
import type { HtmlViewProps } from './index';

/** Any address that is not listed the library would hand to the system by itself. */
const EVERY_ORIGIN = ['*'];
const MOST_ATTEMPTS = 3;

export function HtmlView({ title, isScrollable = false, testID, ...content }: HtmlViewProps) {
  const { page, height, hear } = useGuardedPage({ ...content, ownFaces: 'file:' });
  // The system ends a view's process when memory is short, which leaves the view blank for good.
  const [attempt, setAttempt] = useState(0);
  const beginAnew = () => setAttempt((last) => last + 1);
  return (
    <View style={{ height }} testID={testID}>
      <WebView
        accessibilityLabel={title}
        allowsInlineMediaPlayback
        allowsLinkPreview={false}
        androidLayerType={height > HIGHEST_LAYER ? 'none' : 'hardware'}
        // A page that kills the process itself must not be loaded without end.
        key={Math.min(attempt, MOST_ATTEMPTS)}
        mediaPlaybackRequiresUserAction
        onContentProcessDidTerminate={beginAnew}
        onLoadEnd={() => content.onShown?.()}
        onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
        onRenderProcessGone={beginAnew}
        onShouldStartLoadWithRequest={({ url }) => url === 'about:blank'}
        originWhitelist={EVERY_ORIGIN}
        scalesPageToFit={isScrollable}
        scrollEnabled={isScrollable}
        setSupportMultipleWindows={false}
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        source={{ html: page, baseUrl: '' }}
        style={styles.view}
      />
    </View>
  );
}

/** iOS offers the app's own faces to a page by their names. */
export const fontSource = (fontName: string) =>
  Platform.OS === 'android'
    ? `url("file:///android_asset/fonts/${fontName}.ttf") format("truetype")`
    : `local("${fontName}"), url("${fontName}.ttf") format("truetype")`;

/** In points. A layer of its own is one texture, and Android ends an app that asks for too large a one. */
const HIGHEST_LAYER = 1000;

const styles = StyleSheet.create({ view: { backgroundColor: 'transparent' } });
