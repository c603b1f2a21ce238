import { useRoute } from '@react-navigation/native';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

/** The full-screen outcome for a seller who is blocked, everywhere or in the current outlet. */
export function NumberBlocked() {
  const { type } = (useRoute().params ?? {}) as { type?: 'blocked' | 'noDealer' };
  return (
    <NotBuiltYetScreen
      title={type === 'noDealer' ? 'Нет доступа в этой торговой точке' : 'Номер заблокирован'}
    />
  );
}
