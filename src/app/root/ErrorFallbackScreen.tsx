/*
 * Draws a full page with a message and one button, which ErrorBoundary shows in place of a tree
 * that threw. It keeps no state: the press calls resetError, which clears the boundary's flag, so
 * this page goes and the children are tried again.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';

interface ErrorFallbackScreenProps {
  resetError: () => void;
  testID: string;
}

export function ErrorFallbackScreen({ resetError, testID }: ErrorFallbackScreenProps) {
  // The empty View is the first of three children under space-between. It holds the top edge, so
  // that the message stands near the middle and the button at the bottom; without it the message
  // would move to the top.
  return (
    <View style={styles.page} testID={testID}>
      <View />
      <View style={styles.message}>
        <Image source={icons.SmthWentWrongIcon} />
        <TextStyled accessibilityRole="header" style={styles.title}>
          Возникла неизвестная ошибка
        </TextStyled>
        <TextStyled style={styles.text}>
          Перезапусти приложение и попробуй снова. Если ошибка повторится, то сообщи нам о проблеме
          через чат поддержки.
        </TextStyled>
      </View>
      <ButtonOneTap
        onPress={resetError}
        testID={testId(testID, 'ButtonOneTap')}
        title="Перезагрузить"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, margin: 16, justifyContent: 'space-between', alignItems: 'center' },
  message: { alignItems: 'center' },
  title: {
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    fontSize: 18,
    lineHeight: 25,
    marginVertical: 10,
    textAlign: 'center',
  },
  text: { textAlign: 'center' },
});
