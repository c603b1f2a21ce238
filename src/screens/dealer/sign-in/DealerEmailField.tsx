/*
 * Provides the dealer's email input and the alert text that can stand below a field. The input
 * sets defaults suited to an address, then spreads the caller's props over them, so a caller can
 * replace a default, as the sign-in does with autoComplete "username".
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { TextStyled } from '@/components/text/TextStyled';

/** Says under a field what is wrong with it. */
export const FieldFault = ({ text }: { text: string }) => (
  <TextStyled role="alert" style={styles.fault}>
    {text}
  </TextStyled>
);

interface DealerEmailFieldProps extends ComponentProps<typeof TextInputDynamic> {
  /**
   * Shows the format fault below the field. It is independent of isError and isn't passed to the
   * input.
   */
  isFaultTold?: boolean;
}

/** Asks for the address by which the portal knows somebody. */
export const DealerEmailField = ({ isFaultTold, ...field }: DealerEmailFieldProps) => (
  <View>
    <TextInputDynamic
      autoCapitalize="none"
      autoComplete="email"
      autoCorrect={false}
      fieldTitle="Адрес email"
      keyboardType="email-address"
      {...field}
    />
    {isFaultTold && <FieldFault text="Недействительный формат email" />}
  </View>
);

const styles = StyleSheet.create({
  fault: { marginTop: 4, marginHorizontal: 16, fontSize: 12, color: colors.red },
});
