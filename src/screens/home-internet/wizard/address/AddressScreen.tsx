/*
 * Connects the address step to the order store: it reads the address, the chosen levels and the
 * result of the check, and sends each edit back as a change of the form. An address handed over by
 * the route is written in on opening, together with its suggestions. The seller's details come
 * from the token and the app's own store and are copied into the order, and the step can't be left
 * until they are there.
 */
import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useTokenData } from '@/api/tokenClaims';
import { useAppSelector } from '@/app/store/store';
import {
  type AddressChange,
  type AddressLevel,
  AddressTypes,
  cleanAddress,
} from '../../model/address';
import { getCheckAddressParams } from '../../model/addressCheck';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { useOnOpening } from '../frame/useOnOpening';
import { installationAddressOf } from '../order';
import { useWizardNavigation, useWizardParams } from '../routes';
import { AddressScreenComponent } from './AddressScreenComponent';
import {
  isConnectable,
  labelOf,
  prepareCheckResult,
  prepareInstallationAddress,
  prepareSuggestions,
} from './addressForm';

/** Writes into the order who takes it, and where; answers whether all of that is known. */
function useSellerInOrder() {
  const { changeMainFormState } = usePelorinContext();
  const { userName, displayName } = useTokenData();
  const outletCode = useAppSelector(({ user }) => user.userProfile?.outletCode);
  useEffect(() => {
    // Values that aren't known yet are left out and not passed as undefined, because a field that
    // a change names without a value is cleared in the order. `CreatedBy` needs both names and
    // joins them with '#', as in 'login#Name'.
    changeMainFormState({
      ...(userName && { UserName: userName }),
      ...(userName && displayName && { CreatedBy: `${userName}#${displayName}` }),
      ...(outletCode && { ContactPoint: outletCode }),
    });
  }, [changeMainFormState, userName, displayName, outletCode]);
  // Looks at the order and not at the sources above, so a contact point that it already holds is
  // enough even if the profile gives none.
  return usePelorinState(({ orderState }) =>
    Boolean(orderState.ContactPoint && orderState.UserName && orderState.CreatedBy),
  );
}

/** The first step: where the client wants home internet, and whether it can be had there. */
export function AddressScreen() {
  const navigation = useWizardNavigation();
  const { fullAddress, checkState, ...ofClient } = useWizardParams<'PelorinAddress'>();
  const order = usePelorinContext();
  const levels = usePelorinState(({ chosenSuggestions }) => chosenSuggestions.installationAddress);
  const address = usePelorinState(({ orderState }) => installationAddressOf(orderState));
  const check = usePelorinState(({ checkAddressState }) => checkAddressState);
  const isSellerKnown = useSellerInOrder();

  // Both parameters are needed. The suggestions are set besides the address because the screen
  // takes its levels from `chosenSuggestions`, and without a house there the check stays disabled.
  useOnOpening(() => {
    if (!fullAddress || !checkState) return;
    order.changeAddressState(prepareInstallationAddress(fullAddress, checkState));
    const data = prepareSuggestions(fullAddress);
    order.changeSuggestionsState({ addressType: AddressTypes.Installation, data });
  });

  const change = (installationAddress: AddressChange) =>
    order.changeMainFormState({ installationAddress });

  const search = (level: AddressLevel) =>
    navigation.navigate('PelorinAddressSuggestion', {
      fieldName: level,
      fieldValue: labelOf(level, levels[level]),
      // A null clears the level, while an absent key would leave it as it was.
      onChangeAddressField: (suggestion) => change({ [level]: suggestion ? { suggestion } : null }),
    });

  const checkResult = prepareCheckResult(check);
  // Acceptance takes both a connectable result and an `OrponId`. The check needs a house picked
  // from suggestions, but entrance and floor are read from the order's address.
  return (
    <AddressScreenComponent
      address={address}
      checkResult={checkResult}
      isAccepted={isConnectable(checkResult) && Boolean(check.data?.OrponId)}
      isCheckDisabled={!levels.House || !address?.Entrance || !address.Floor}
      isChecking={check.isLoading}
      isFromSale={Boolean(fullAddress)}
      isNextDisabled={!isSellerKnown}
      levels={levels}
      onChangeField={(field, text) => change({ [field]: text })}
      onCheck={() => {
        Keyboard.dismiss();
        // Reads the state at the moment of the press, so the parameters don't depend on what the
        // last render saw.
        order.checkAddress(getCheckAddressParams(order.getState().orderState));
      }}
      onClear={() => change(cleanAddress)}
      onNext={() => navigation.navigate('PelorinMsisdn', ofClient)}
      onOpenLevel={search}
    />
  );
}
