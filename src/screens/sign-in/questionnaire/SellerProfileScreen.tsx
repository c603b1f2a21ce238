import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const SellerProfileScreen = () => <NotBuiltYetScreen />;
