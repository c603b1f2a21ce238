import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

export const SalesHistoryScreen = () => <NotBuiltYetScreen title="История обслуживания" />;
