/*
 * Shows the shared not-built-yet screen for choosing a password.
 */
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const SetPassword = () => <NotBuiltYetScreen />;
