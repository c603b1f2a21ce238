/*
 * Shows a web page given by the route, or a notice while there is no connection. The outer
 * component watches the connection and the inner one checks the address and tracks the loading. A
 * lost connection unmounts the inner one, so its return starts the page and the loader from the
 * beginning.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { WebPage } from '@/platform/webPage';
import { NoConnection, NoConnectionPicture, useConnection } from '@/screens/shared/NoConnection';

const TEST_ID = 'InfoScreen';

/** A page of the web inside the app, loaded anew each time that the connection comes back. */
export function InfoScreen() {
  const { pageTitle } = useSellerParams<'WebViewScreen'>();
  // Until the state of the connection is known it counts as present, so the notice does not flash
  // on opening.
  const { isConnected = true, askAgain } = useConnection();

  return isConnected ? (
    <ScreenWrapper
      disableTouchable
      headerTitle={pageTitle}
      isShowRightButton={false}
      testID={TEST_ID}
    >
      <Page />
      <NoConnectionPicture />
    </ScreenWrapper>
  ) : (
    <NoConnection onRefresh={askAgain} testID={testId(TEST_ID, 'FullScreenInfo')} />
  );
}

/**
 * A component of its own, so that its loading state is lost together with the page.
 */
function Page() {
  const {
    url,
    pageTitle,
    paramsAppendToUrl = '',
    webViewProps,
  } = useSellerParams<'WebViewScreen'>();
  const [isLoading, setLoading] = useState(true);
  // Used twice: for an address that is refused and as the page's substitute.
  const failure = (
    <TextStyled style={styles.failure}>
      Страница не открылась. Вернись назад и попробуй еще раз.
    </TextStyled>
  );
  // The address comes from outside: one of another kind could run a script or read a file here.
  if (!/^https?:\/\//i.test(url)) return failure;
  // The loader lies over the page and does not replace it, because the page must be mounted to
  // finish loading. The parameters are joined as plain text: an address ending in `?id=` and
  // `1234` give `?id=1234`.
  return (
    <View style={styles.place}>
      <WebPage
        address={url + paramsAppendToUrl}
        onLoadEnd={() => setLoading(false)}
        script={webViewProps?.injectedScript}
        substitute={failure}
        title={pageTitle}
      />
      <Loader
        containerStyle={StyleSheet.absoluteFill}
        showLoader={isLoading}
        testID={testId(TEST_ID, 'Loader')}
      />
    </View>
  );
}

/**
 * `place` fills the screen and is the area that the loader covers.
 */
const styles = StyleSheet.create({
  place: { flex: 1 },
  failure: { flex: 1, padding: 32, textAlign: 'center', backgroundColor: colors.white },
});
