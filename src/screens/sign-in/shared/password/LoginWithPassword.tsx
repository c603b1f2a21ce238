/*
 * Shows the shared not-built-yet screen for the password login.
 */
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const LoginWithPassword = () => <NotBuiltYetScreen />;
