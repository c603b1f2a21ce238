/*
 * Shows the shared not-built-yet screen in place of a document.
 */
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const DocumentScreen = () => <NotBuiltYetScreen />;
