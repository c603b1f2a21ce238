import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { log } from '../log';
import { otherApps } from '../otherApps';
import type { WebPageProps } from './index';

const openOutside = (address: string) =>
  otherApps.open(address).catch((error) => log.warn('The link of a page cannot be opened', error));

export const WebPage = ({ address, script, onLoadEnd, substitute }: WebPageProps) => (
  <WebView
    allowsInlineMediaPlayback
    injectedJavaScript={script}
    onLoadEnd={onLoadEnd}
    // Nothing is expected, but iOS runs no script in a page that nobody listens to.
    onMessage={() => undefined}
    // Without it Android loads a link for another window into one that nobody sees.
    onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
    renderError={() => <View style={StyleSheet.absoluteFill}>{substitute}</View>}
    source={{ uri: address }}
  />
);
