import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { reset } from '@/app/navigation/navigationService';
import { appLifecycle } from '@/platform/appLifecycle';
import { usePelorinState } from '../../store/PelorinContext';
import { SuccessScreenComponent } from './SuccessScreenComponent';

/** The outcome of the final save. Only its button leaves it. */
export function SuccessScreen() {
  const { data, isLoading, isError, message } = usePelorinState(({ perform }) => perform);
  const isInFront = useIsFocused();
  useEffect(() => (isInFront ? appLifecycle.onBackKey(() => true) : undefined), [isInFront]);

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
