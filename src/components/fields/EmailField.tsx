/*
 * Wraps the text field with settings for e-mail, spread after the caller's props so that the
 * caller can't replace them, the title included. It does not check the address: the caller decides
 * through isError, which both marks the field and shows the message.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { TextInputDynamic } from './TextInputDynamic';

/** Asks for an e-mail address, and says under it when that is malformed. */
export const EmailField = (field: ComponentProps<typeof TextInputDynamic>) => (
  <>
    <TextInputDynamic
      {...field}
      autoCapitalize="none"
      fieldTitle="Email"
      keyboardType="email-address"
      returnKeyType="done"
    />
    {field.isError && (
      <TextStyled role="alert" style={styles.error} testID={testId(field.testID, 'Error')}>
        Недействительный формат email
      </TextStyled>
    )}
  </>
);

const styles = StyleSheet.create({ error: { color: colors.red } });
