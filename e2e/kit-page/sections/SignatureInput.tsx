/*
 * Keeps the two results of a signature pad as state and prints them under it: whether the drawing
 * passes for a signature, and the picture itself. They arrive through separate callbacks, so one
 * can change without the other. The number printed is the length of the base64 text, in which
 * three bytes take four characters.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SignatureInput } from '@/components/signature/SignatureInput';
import { TextStyled } from '@/components/text/TextStyled';

/** Shows below the pad what it hands over. */
export default function SignatureInputSection() {
  const [isReadable, setReadable] = useState(false);
  // Base64 without the data prefix, which the image below puts in front.
  const [signature, setSignature] = useState('');
  return (
    <View style={styles.page}>
      <SignatureInput
        action={setSignature}
        buttonText="Подписать"
        emptySignatureText="Нужна подпись клиента"
        setSignatureError={() => setReadable(false)}
        setSignatureSuccess={() => setReadable(true)}
        testID="Signature"
        title="Подпись клиента"
      />
      <TextStyled testID="Verdict">
        {isReadable ? 'Подпись различима' : 'Подписи нет'}, {signature.length}
      </TextStyled>
      <Image
        resizeMode="contain"
        source={{ uri: `data:image/png;base64,${signature}` }}
        style={styles.signature}
        testID="Picture"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16, backgroundColor: colors.white },
  signature: { height: 80, backgroundColor: colors.lightGray3 },
});
