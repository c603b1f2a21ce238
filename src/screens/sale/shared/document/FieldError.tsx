import { StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';

/** Says under a field what is wrong with it. */
export const FieldError = ({ children, testID }: { children: string; testID?: string }) => (
  <TextStyled role="alert" style={styles.error} testID={testID}>
    {children}
  </TextStyled>
);

const styles = StyleSheet.create({ error: { marginTop: 6, fontSize: 13, color: colors.red } });
