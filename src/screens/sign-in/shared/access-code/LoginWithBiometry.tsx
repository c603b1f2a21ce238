/*
 * Shows the shared not-built-yet screen for the biometry step.
 */
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const LoginWithBiometry = () => <NotBuiltYetScreen />;
