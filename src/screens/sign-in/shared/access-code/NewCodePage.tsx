import { ScrollView, StyleSheet } from 'react-native';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { CodePad, type CodePadProps } from './CodePad';

interface NewCodePageProps {
  hint: string;
  pad: Omit<CodePadProps, 'testID'>;
  testID: string;
}

/** The content of a screen on which an access code is made up. */
export const NewCodePage = ({ hint, pad, testID }: NewCodePageProps) => (
  <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.page}>
    <TextStyled style={styles.hint} testID={testId(testID, 'Hint')}>
      {hint}
    </TextStyled>
    <CodePad {...pad} testID={testId(testID, 'PinComponent')} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // Room for two lines, so that the pad stays under the thumb when the shorter hint comes.
  hint: { minHeight: 40, marginHorizontal: HORIZONTAL_PAGE_PADDING, textAlign: 'center' },
});
