import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HORIZONTAL_PAGE_PADDING } from './theme/style';

interface FormPageProps {
  children: ReactNode;
  /** The buttons that lead on: always in sight, above the keyboard and under the thumb. */
  foot?: ReactNode;
  testID?: string;
}

/** The content of a screen with fields, inside its `ScreenWrapper`. */
export const FormPage = ({ children, foot, testID }: FormPageProps) => (
  <>
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
      testID={testID}
    >
      {children}
    </ScrollView>
    {foot && <View style={styles.foot}>{foot}</View>}
  </>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    gap: 16,
    paddingTop: 8,
    paddingBottom: 16,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  foot: { alignItems: 'center', paddingTop: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
