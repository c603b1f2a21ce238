import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const BecomeSellerScreen = () => <NotBuiltYetScreen />;
