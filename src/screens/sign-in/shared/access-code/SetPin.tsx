import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const SetPin = () => <NotBuiltYetScreen />;
