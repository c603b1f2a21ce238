import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { PinComponent } from '@/components/code-pad/PinComponent';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

interface NewCodePageProps {
  hint: string;
  pad: ComponentProps<typeof PinComponent>;
  testID: string;
}

/** The content of a screen on which an access code is made up. */
export const NewCodePage = ({ hint, pad, testID }: NewCodePageProps) => (
  <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.page}>
    <TextStyled style={styles.hint} testID={testId(testID, 'Hint')}>
      {hint}
    </TextStyled>
    <PinComponent {...pad} testID={testId(testID, 'PinComponent')} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // Room for two lines, so that the pad stays under the thumb when the shorter hint comes.
  hint: { minHeight: 40, marginHorizontal: HORIZONTAL_PAGE_PADDING, textAlign: 'center' },
});
