import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const ApplicationSentScreen = () => <NotBuiltYetScreen />;
