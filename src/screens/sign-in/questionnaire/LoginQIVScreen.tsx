import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const LoginQIVScreen = () => <NotBuiltYetScreen />;
