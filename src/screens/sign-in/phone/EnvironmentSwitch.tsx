import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CONFIG_TYPES, CONFIG_TYPES_TEXT, type ConfigType } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { switchConfigTypeAction } from '@/app/store/persistSlice';
import { store, useAppSelector } from '@/app/store/store';
import { TextStyled } from '@/components/text/TextStyled';

const CYCLE = Object.values(CONFIG_TYPES);

function environmentAfter(type: ConfigType) {
  // One that this version doesn't know gives way to the developers' own.
  if (!CYCLE.includes(type)) return CONFIG_TYPES.DEV;
  return CYCLE[CYCLE.indexOf(type) + 1] ?? CONFIG_TYPES.PROD;
}

const activeType = () => getConfig().configType;

/** Names the back end in use; every second tap goes on to the next one. */
export function EnvironmentSwitch({ testID }: { testID?: string }) {
  const active = useAppSelector(activeType);
  const isTapped = useRef(false);

  const tap = () => {
    isTapped.current = !isTapped.current;
    if (isTapped.current) return;
    const type = environmentAfter(store.getState().persist.configType);
    store.dispatch(switchConfigTypeAction({ type, role: UserRole.SELLER }));
  };

  return (
    <Pressable accessibilityRole="button" onPress={tap} style={styles.button} testID={testID}>
      <TextStyled>{CONFIG_TYPES_TEXT[active]}</TextStyled>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 24 },
});
