import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSingleStep } from '@/api/singleStep';
import { Loader } from '@/components/progress/Loader';
import { SignatureInput } from '@/components/signature/SignatureInput';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import type { ClientInfo } from '../model/saleRecord';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { SaleFrame } from '../shared/SaleFrame';

interface SignaturePageProps {
  mainTitle: string;
  /** What the client signs, as one text. */
  summary: ReactNode;
  /** Beyond this height the summary scrolls. */
  contentHeight: number;
  /** Stands between the summary and the pad. */
  children?: ReactNode;
  buttonText: string;
  /** Gets a readable signature, as the base64 of a PNG; no other comes while it is at work. */
  onSign: (signature: string) => Promise<unknown>;
  testID: string;
}

const BUTTON_TIMEOUT = 5000;

export const fullNameOf = ({ lastName, firstName, middleName }: ClientInfo = {}) =>
  [lastName, firstName, middleName].filter(Boolean).join(' ');

/** The last step of a sale and of a number transfer. The pad comes once the record is whole. */
export function SignaturePage(props: SignaturePageProps) {
  const { mainTitle, summary, contentHeight, children, buttonText, onSign, testID } = props;
  const sale = useSale();
  const isMnp = useSaleData(({ mnp }) => mnp);
  const [isLoading, setLoading] = useState(true);
  const [isReadable, setReadable] = useState(false);
  const signing = useSingleStep();
  useEffect(() => {
    sale.restore().then(() => setLoading(false));
  }, [sale]);

  // A stroke that begins near the pad's left edge would be iOS's swipe back.
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);

  const sign = (signature: string) => {
    if (isReadable && sale.isRunning()) signing.run(() => onSign(signature));
  };

  return (
    <SaleFrame headerTitle="Подпись клиента" mainTitle={mainTitle} step="signature" testID={testID}>
      <Loader containerStyle={styles.loader} showLoader={isLoading} />
      {!isLoading && (
        <View style={styles.page}>
          <ScrollView
            alwaysBounceVertical={false}
            persistentScrollbar
            style={[styles.summary, { maxHeight: contentHeight }]}
          >
            <TextStyled testID={testId(testID, 'Summary')}>{summary}</TextStyled>
          </ScrollView>
          {children}
          <SignatureInput
            action={sign}
            buttonText={buttonText}
            buttonTimeout={BUTTON_TIMEOUT}
            emptySignatureText="Нужна подпись клиента"
            isMnp={isMnp}
            setSignatureError={() => setReadable(false)}
            setSignatureSuccess={() => setReadable(true)}
            testID={testId(testID, 'SignatureInput')}
          />
        </View>
      )}
    </SaleFrame>
  );
}

const styles = StyleSheet.create({
  loader: { flex: 1 },
  page: { flex: 1, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  summary: { flexGrow: 0, flexShrink: 0, marginBottom: 8 },
});
