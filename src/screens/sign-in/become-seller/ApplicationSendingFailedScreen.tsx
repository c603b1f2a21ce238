import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const ApplicationSendingFailedScreen = () => <NotBuiltYetScreen />;
