/*
 * Splits the policy text once, when the module loads, and shows the pieces as selectable
 * paragraphs on a scrolling page. The title comes from the route's parameters, so the screen that
 * opens this one decides it.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { useSignInParams } from '../routes';
import { personalDataPolicy } from './personalDataPolicy';

/**
 * A blank line ends a section: 'A\n\nB' gives two. The trim keeps blank lines at either end from
 * becoming empty sections. Each text also serves as its React key, so no two sections may be the
 * same.
 */
const sections = personalDataPolicy.trim().split('\n\n');

/** The policy on personal data, under the title that the opening screen gives it. */
export function DocumentScreen() {
  const { mainTitle } = useSignInParams<'Document'>();
  return (
    <ScreenWrapper
      backButton
      centeredMainTitle={false}
      disableTouchable
      headerTitle="Просмотр документа"
      isShowRightButton={false}
      mainTitle={mainTitle}
      testID="DocumentScreen"
    >
      <ScrollView
        contentContainerStyle={styles.text}
        testID={testId('DocumentScreen', 'ScrollView')}
      >
        {sections.map((section) => (
          <TextStyled key={section} selectable>
            {section}
          </TextStyled>
        ))}
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  text: { gap: 16, paddingHorizontal: HORIZONTAL_PAGE_PADDING, paddingBottom: 16 },
});
