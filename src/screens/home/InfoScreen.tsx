import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { network } from '@/platform/network';
import { WebPage } from '@/platform/webPage';

const TEST_ID = 'InfoScreen';

/** A page of the web inside the app, loaded anew each time that the connection comes back. */
export function InfoScreen() {
  const { pageTitle } = useSellerParams<'WebViewScreen'>();
  const [isConnected, setConnected] = useState(true);
  useEffect(() => {
    network.isConnected().then(setConnected);
    return network.onChange(setConnected);
  }, []);

  return isConnected ? (
    <ScreenWrapper
      disableTouchable
      headerTitle={pageTitle}
      isShowRightButton={false}
      testID={TEST_ID}
    >
      <Page />
      {/* The notice's picture: a browser cannot fetch it any more when there is no connection. */}
      <Image source={icons.SmthWentWrongIcon} style={styles.unseen} />
    </ScreenWrapper>
  ) : (
    <FullScreenInfo
      buttons={[
        { buttonTitle: 'Обновить', onPress: () => network.isConnected().then(setConnected) },
      ]}
      icon={icons.SmthWentWrongIcon}
      mainText="Возникла проблема с соединением. Попробуй снова, когда соединение будет восстановлено."
      testID={testId(TEST_ID, 'FullScreenInfo')}
      title="Нет соединения"
    />
  );
}

function Page() {
  const {
    url,
    pageTitle,
    paramsAppendToUrl = '',
    webViewProps,
  } = useSellerParams<'WebViewScreen'>();
  const [isLoading, setLoading] = useState(true);
  const failure = (
    <TextStyled style={styles.failure}>
      Страница не открылась. Вернись назад и попробуй еще раз.
    </TextStyled>
  );
  // The address comes from outside: one of another kind could run a script or read a file here.
  if (!/^https?:\/\//i.test(url)) return failure;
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

const styles = StyleSheet.create({
  place: { flex: 1 },
  unseen: { position: 'absolute', width: 0, height: 0 },
  failure: { flex: 1, padding: 32, textAlign: 'center', backgroundColor: colors.white },
});
