import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { log } from '@/platform/log';
import { ButtonOneTap } from '../buttons/ButtonOneTap';
import { TextStyled } from '../text/TextStyled';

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
 * A script that is loaded when a component of it is first shown, or ahead of that; afterwards its
 * components are there at once. React's own `lazy` would hold back what has just been loaded for up
 * to a third of a second.
 */
export function separateScript<Script>(getScript: () => Promise<Script>) {
  let script: Script | undefined;
  let loading: Promise<void> | undefined;
  let tellLoaded = () => {};
  const loaded = new Promise<void>((resolve) => {
    tellLoaded = resolve;
  });
  const load = () => {
    loading ??= getScript().then(
      (file) => {
        script = file;
        tellLoaded();
      },
      (error) => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  };
  const logFailure = (error: unknown) => log.warn('A script did not load', error);

  return {
    load: () => load().catch(logFailure),
    /** Settles once the script is there, after however many tries. */
    loaded,

    component<Props extends object>(
      pick: (script: Script) => ComponentType<Props>,
      Failure: ComponentType<FailureProps> = LoadingFailed,
    ) {
      // biome-ignore lint/correctness/noComponentHookFactories: called once a component, when a file loads
      return function Loadable(props: Props) {
        const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(() =>
          script ? 'loaded' : 'loading',
        );
        useEffect(() => {
          if (state !== 'loading') return;
          load().then(
            () => setState('loaded'),
            (error) => {
              logFailure(error);
              setState('failed');
            },
          );
        }, [state]);
        if (script) {
          const Component = pick(script);
          return <Component {...props} />;
        }
        return state === 'failed' ? <Failure onRetry={() => setState('loading')} /> : null;
      };
    },
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  text: { marginBottom: 24, textAlign: 'center' },
});
