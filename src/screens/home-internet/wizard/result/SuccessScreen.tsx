import { reset } from '@/app/navigation/navigationService';
import { useBackKey } from '@/app/navigation/useBackKey';
import { usePelorinState } from '../../store/PelorinContext';
import { SuccessScreenComponent } from './SuccessScreenComponent';

/** The outcome of the final save. Only its button leaves it. */
export function SuccessScreen() {
  const { data, isLoading, isError, message } = usePelorinState(({ perform }) => perform);
  useBackKey(() => true);

  return (
    <SuccessScreenComponent
      ErrorMessage={(isError && message) || ''}
      isLoading={isLoading}
      isSuccess={Boolean(data?.OrderId) && !isError}
      onPressButton={() => reset('MainScreen')}
      orderNumber={String(data?.OrderId ?? '')}
    />
  );
}
