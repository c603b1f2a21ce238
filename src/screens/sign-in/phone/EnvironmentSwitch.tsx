import { CONFIG_TYPES, type ConfigType } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { switchConfigTypeAction } from '@/app/store/persistSlice';
import { store, useAppSelector } from '@/app/store/store';
import { EnvironmentLabel } from '@/components/controls/EnvironmentLabel';

const CYCLE = Object.values(CONFIG_TYPES);

function environmentAfter(type: ConfigType) {
  // One that this version doesn't know gives way to the developers' own.
  if (!CYCLE.includes(type)) return CONFIG_TYPES.DEV;
  return CYCLE[CYCLE.indexOf(type) + 1] ?? CONFIG_TYPES.PROD;
}

const activeType = () => getConfig().configType;

function switchEnvironment() {
  const type = environmentAfter(store.getState().persist.configType);
  store.dispatch(switchConfigTypeAction({ type, role: UserRole.SELLER }));
}

/** Names the back end in use; every second tap goes on to the next one. */
export function EnvironmentSwitch({ testID }: { testID?: string }) {
  const active = useAppSelector(activeType);
  return <EnvironmentLabel active={active} onSwitch={switchEnvironment} taps={2} testID={testID} />;
}
