/*
 * Shows the bare placeholder, with the route's name as its header.
 */
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const TooManyLoginAttemptsScreen = () => <NotBuiltYetScreen />;
