import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const PreAuthScreen = () => <NotBuiltYetScreen />;
