/*
 * Renders the shared NotBuiltYetScreen under the support title, without any state.
 */
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const SupportScreenNoAuth = () => <NotBuiltYetScreen title="Поддержка" />;
