import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const LoadingScreen = () => <NotBuiltYetScreen />;
