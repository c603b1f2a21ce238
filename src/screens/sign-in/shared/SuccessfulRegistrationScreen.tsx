/*
 * Shows the shared not-built-yet screen after a successful registration.
 */
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const SuccessfulRegistrationScreen = () => <NotBuiltYetScreen />;
