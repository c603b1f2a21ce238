import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const RegistrationSignatureScreen = () => <NotBuiltYetScreen />;
