/*
 * Shows which gateway configuration the dealer's side uses and toggles it between DEV and PROD in
 * the persisted state.
 */
import { CONFIG_TYPES } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { switchConfigTypeAction } from '@/app/store/persistSlice';
import { store, useAppSelector } from '@/app/store/store';
import { EnvironmentLabel } from '@/components/controls/EnvironmentLabel';

/**
 * Takes no state argument, yet works as a selector: it is run again when the store changes.
 */
const activeType = () => getConfig(true).configType;

function handlerSwitchConfigType() {
  // Any type other than DEV leads to DEV.
  const type = activeType() === CONFIG_TYPES.DEV ? CONFIG_TYPES.PROD : CONFIG_TYPES.DEV;
  store.dispatch(switchConfigTypeAction({ type, role: UserRole.DEALER }));
}

/** Names the gateway in use; every fifth tap changes to the other one. */
export function DealerEnvironmentSwitch() {
  const active = useAppSelector(activeType);
  return <EnvironmentLabel active={active} onSwitch={handlerSwitchConfigType} taps={5} />;
}
