/*
 * Shows one contract document as a PDF, fetched from the configured host with the request headers
 * that carry the token. The viewer is mounted once the headers are there, and its callbacks move
 * the screen from loading to shown or failed. On failure a message and a retry button take its
 * place.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { path } from '@/api/groups/calls';
import { appendTokenToRequestHeaders, type Headers } from '@/api/requestParts';
import { colors } from '@/app/config/colors';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { getConfig } from '@/app/store/activeConfig';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { log } from '@/platform/log';
import { PdfView } from '@/platform/pdfView';
import { DocumentWrapper } from './DocumentWrapper';

/**
 * The host is added outside the tagged template, so `path` deals only with the route and its two
 * values.
 */
const addressOf = (source: string, fileUuid: string) =>
  getConfig().host + path`/kordealer/secured/fs/${source}/file/${fileUuid}/download`;

/** One document of the contract. */
export function ContractViewScreen() {
  const { filename, fileUuid = '', source = '' } = useSellerParams<'ContractView'>();
  // Retry goes from 'failed' back to 'loading'. As the failed branch has unmounted the viewer,
  // this mounts a new one, which loads the document again.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // Read here: among a route's parameters the token would go wherever the navigation's state goes.
  const [headers, setHeaders] = useState<Headers>();
  // Runs once per visit, so a retry uses the same headers.
  useEffect(() => {
    appendTokenToRequestHeaders().then(setHeaders);
  }, []);

  return (
    <DocumentWrapper barTitle="Просмотр документов" heading={filename} testID="ContractViewScreen">
      <View style={styles.place}>
        {state === 'failed' ? (
          <>
            <TextStyled role="alert" style={styles.failure}>
              Не удалось открыть документ.
            </TextStyled>
            <ButtonOneTap onPress={() => setState('loading')} title="Повторить" type="secondary" />
          </>
        ) : (
          <Animated.View style={[fading.page, state === 'shown' && fading.shown]}>
            {headers && (
              <PdfView
                address={addressOf(source, fileUuid)}
                headers={headers}
                onError={(error) => {
                  log.warn('Cannot render PDF', error);
                  setState('failed');
                }}
                onLoad={() => {
                  log.info('PDF rendered from url');
                  setState('shown');
                }}
                title={filename}
              />
            )}
          </Animated.View>
        )}
        <Loader containerStyle={StyleSheet.absoluteFill} showLoader={state === 'loading'} />
      </View>
    </DocumentWrapper>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center' },
  failure: { marginBottom: 12, color: colors.gray, textAlign: 'center' },
});

/**
 * The page has to be mounted to load, so it waits at opacity 0 beneath the loader and fades in
 * over 250 ms once `shown` applies.
 */
const fading = css.create({
  page: { flex: 1, opacity: 0, transitionProperty: 'opacity', transitionDuration: 250 },
  shown: { opacity: 1 },
});
