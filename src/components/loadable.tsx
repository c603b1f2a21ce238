import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { log } from '@/platform/log';
import { ButtonOneTap } from './ButtonOneTap';
import { TextStyled } from './TextStyled';

interface FailureProps {
  onRetry: () => void;
}

/** A phone has every script; a browser may be offline when it wants the next one. */
const LoadingFailed = ({ onRetry }: FailureProps) => (
  <View style={styles.page}>
    <TextStyled style={styles.text}>
      Раздел не загрузился. Проверь связь и попробуй еще раз.
    </TextStyled>
    <ButtonOneTap onPress={onRetry} title="Повторить" />
  </View>
);

/**
 * A component whose script is loaded when it is first shown; afterwards it is there at once.
 * React's own `lazy` would hold back what has just been loaded for up to a third of a second.
 */
export function loadable<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Failure: ComponentType<FailureProps> = LoadingFailed,
) {
  let Loaded: ComponentType<Props> | undefined;
  return function Loadable(props: Props) {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
    useEffect(() => {
      if (Loaded || state !== 'loading') return;
      load().then(
        (component) => {
          Loaded = component;
          setState('loaded');
        },
        (error) => {
          log.warn('A script did not load', error);
          setState('failed');
        },
      );
    }, [state]);
    if (Loaded) return <Loaded {...props} />;
    return state === 'failed' ? <Failure onRetry={() => setState('loading')} /> : null;
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  text: { marginBottom: 24, textAlign: 'center' },
});
