import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const ConfirmationCode = () => <NotBuiltYetScreen />;
