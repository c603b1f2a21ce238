/*
 * Draws one QR code picture and the text that goes with it, as a payment code or an eSIM code
 * depending on `code.type`. What it shows comes from the route params in `code`; the one piece of
 * state is whether the picture failed to load. A payment code gets a line with the amount, an eSIM
 * code gets the phone number and the tariff, and both end with instructions of their own.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadFailure } from '@/components/page/LoadFailure';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber } from '@/components/text/textFormatters';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { shortened } from '../catalogue/tariffTexts';
import type { QrScreenParams } from '../model/saleRoutes';
import { SimQrScreenType } from '../model/simVocabulary';
import { AmountLine } from '../order/AmountLine';
import { saleLook } from '../order/saleLook';

const HOW_TO_PAY =
  'Для оплаты отсканируйте QR-код в мобильном приложении банка или штатной камерой телефона.';

const HOW_TO_INSTALL = [
  'Для активации eSIM-карты отсканируйте QR-код и следуйте подсказкам на вашем телефоне.',
  'Если автоматически установить профиль не удалось, сделайте следующее:',
  '',
  '1. Откройте раздел «Настройки» на вашем устройстве',
  '2. Выберите «Сотовая связь» или «Мобильные данные»',
  '3. Отсканируйте QR-код',
].join('\n');

const LONGEST_TARIFF_NAME = 16;
/** On a low screen the code leaves room for what stands under it. */
const SHARE_OF_HEIGHT = 0.45;

/** A QR code, and what the client has to know about it. */
export function QrContent({ code, testID }: { code: QrScreenParams; testID: string }) {
  // The frame takes the full width up to 45% of the window height: at a height of 800 it is at
  // most 360 wide. The code inside is square, so limiting the width limits the height too.
  const { height } = useWindowDimensions();
  // Retrying only clears this flag. That is enough, because the failed `Image` was taken out of
  // the tree and a new one is mounted in its place, which loads the picture again.
  const [hasFailed, setFailed] = useState(false);
  // Any other type is drawn as an eSIM. A payment whose price is missing or zero simply has no
  // amount line.
  const isPayment = code.type === SimQrScreenType.payment;
  return (
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={styles.page}
      style={styles.whole}
    >
      <View
        style={[
          saleLook.card,
          styles.frame,
          { maxWidth: height * SHARE_OF_HEIGHT, padding: isPayment ? 4 : 36 },
        ]}
      >
        {hasFailed ? (
          <View style={styles.code}>
            <LoadFailure onRetry={() => setFailed(false)} text="Не удалось загрузить QR-код" />
          </View>
        ) : (
          <Image
            accessibilityLabel={isPayment ? 'QR-код для оплаты' : 'QR-код eSIM'}
            accessible
            onError={() => setFailed(true)}
            resizeMode="contain"
            source={{ uri: code.image }}
            style={styles.code}
            testID={testId(testID, 'Image')}
          />
        )}
      </View>
      {isPayment && code.price ? (
        <View style={saleLook.box}>
          <AmountLine amount={code.price} title="Пополнение" />
        </View>
      ) : null}
      {!isPayment && (
        <View style={[saleLook.box, styles.subscriber]}>
          <TextStyled style={style.textTitle}>{formatToPhoneNumber(code.msisdn)}</TextStyled>
          <TextStyled numberOfLines={1} style={styles.tariff}>
            {shortened(code.tariff ?? '', LONGEST_TARIFF_NAME)}
          </TextStyled>
        </View>
      )}
      <TextStyled style={[saleLook.box, saleLook.hint]}>
        {isPayment ? HOW_TO_PAY : HOW_TO_INSTALL}
      </TextStyled>
    </ScrollView>
  );
}

/**
 * `code` also sizes the box of the failure message, so the page does not jump when the picture
 * gives way to it.
 */
const styles = StyleSheet.create({
  whole: { flex: 1, marginBottom: 8 },
  page: { gap: 12, paddingVertical: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  frame: { alignSelf: 'center', width: '100%', marginBottom: 4 },
  code: { width: '100%', aspectRatio: 1 },
  subscriber: { flexDirection: 'row', gap: 12 },
  tariff: { flex: 1, textAlign: 'right' },
});
