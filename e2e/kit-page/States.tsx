/*
 * Lays out the states of a part for the kit page, each in a labelled block inside one scrolling
 * page.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';

/** A page of a part's states, one under the other. */
export function States({ children }: { children: ReactNode }) {
  // With "handled", a tap on a button works at once even while the keyboard is open.
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
    >
      {children}
    </ScrollView>
  );
}

/** One state under its name. */
export function State({ name, children }: { name: string; children: ReactNode }) {
  // The name serves as label and test id, so it should be unique on its page.
  return (
    <View style={styles.state} testID={name}>
      <TextStyled style={styles.name}>{name}</TextStyled>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 16 },
  state: { marginBottom: 16 },
  name: { fontSize: 12, color: colors.gray, marginBottom: 8 },
});
