/*
 * Renders a page with a fixed note, the caller's own content and, where there is somewhere to go
 * back to, a button for it. It reads the navigation and the route from hooks, so it must be
 * rendered inside a navigator's screen.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { TextStyled } from '@/components/text/TextStyled';

interface NotBuiltYetScreenProps {
  /** What will stand here. */
  title?: string;
  /**
   * Stands between the note and the back button.
   */
  children?: ReactNode;
}

/** Holds the place of a screen that a later version brings, and says so. */
export function NotBuiltYetScreen({ title, children }: NotBuiltYetScreenProps) {
  const navigation = useNavigation();
  // The route's name stays the test ID even when a title replaces it in the header.
  const { name } = useRoute();
  return (
    <ScreenWrapper headerTitle={title ?? name} hideButtons testID={name}>
      <ScrollView contentContainerStyle={styles.page}>
        <TextStyled style={styles.note}>Этот раздел ещё не построен.</TextStyled>
        {children}
        {navigation.canGoBack() && (
          <ButtonOneTap onPress={navigation.goBack} title="Назад" type="secondary" />
        )}
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', padding: 16 },
  note: { marginBottom: 24, textAlign: 'center' },
});
