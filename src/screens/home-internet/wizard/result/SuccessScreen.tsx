import { reset } from '@/app/navigation/navigationService';
import { useBackKey } from '@/app/navigation/useBackKey';
import { usePelorinState } from '../../store/PelorinContext';
import { mayRepeatSave } from '../../store/saves';
import { useHandBack } from '../routes';
import { SuccessScreenComponent } from './SuccessScreenComponent';

/** The outcome of the final save. Only its button leaves it: home, or back to what may go again. */
export function SuccessScreen() {
  const { data, isLoading, isError, message } = usePelorinState(({ perform }) => perform);
  const mayRepeat = usePelorinState(mayRepeatSave);
  const goBack = useHandBack();
  useBackKey(() => true);

  return (
    <SuccessScreenComponent
      ErrorMessage={(isError && message) || ''}
      isLoading={isLoading}
      isSuccess={Boolean(data?.OrderId) && !isError}
      onPressButton={() => (mayRepeat ? goBack() : reset('MainScreen'))}
      orderNumber={String(data?.OrderId ?? '')}
    />
  );
}
