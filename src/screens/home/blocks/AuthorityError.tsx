/*
 * Shows the title and message that the store keeps with the refusal, in a panel marked as an alert
 * for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useAppSelector } from '@/app/store/store';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';

/** Tells an employee of the operator, in the server's words, why sales are closed to them. */
export function AuthorityError({ testID }: { testID?: string }) {
  // Neither text has a fallback here, so the caller mounts this panel only while the authority
  // state is INACTIVE, when a refusal has been stored.
  const { errorTitle, errorMessage } = useAppSelector(({ user }) => user.authority);
  return (
    <View role="alert" style={styles.panel} testID={testID}>
      <TextStyled testID={testId(testID, 'Title')} title>
        {errorTitle}
      </TextStyled>
      <TextStyled style={styles.message} testID={testId(testID, 'Message')}>
        {errorMessage}
      </TextStyled>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 8, padding: 16, borderRadius: 10, backgroundColor: colors.lightRed },
  message: { lineHeight: 20, color: colors.darkGray },
});
