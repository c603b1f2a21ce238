import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { SpeedToTechnology } from '../../model/answers';
import type { Id } from '../../model/serviceResponse';
import type { OrderStore } from '../../store/orderStore';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { useOnOpening } from '../frame/useOnOpening';
import { getOrderTariffId, saveDraft } from '../order';
import { useWizardNavigation } from '../routes';
import { getTimeslotsParams } from '../visit/visit';
import { EquipmentScreenComponent } from './EquipmentScreenComponent';
import type { EquipmentChoice } from './equipment';

/** Without the partner's key nothing is offered, and its answer may have been lost. */
function askForLostKey(order: OrderStore) {
  const { vsmKey, vsmKeyQuery } = order.getState();
  if (vsmKey === null && vsmKeyQuery) order.getVsmKey(vsmKeyQuery);
}

function askForSpeeds(order: OrderStore, VsmKey: Id | null) {
  const { orderState, checkAddressState } = order.getState();
  order.getSpeedToTech({
    tariffId: getOrderTariffId(orderState),
    VsmKey,
    MaxSpeed: checkAddressState.data?.MaxSpeed,
    Technology: checkAddressState.data?.Technology,
    UserName: orderState.UserName,
  });
}

/** Speed and technology, and the equipment that goes with them. */
export function EquipmentScreen() {
  const navigation = useWizardNavigation();
  const order = usePelorinContext();
  const isInFront = useIsFocused();
  const VsmKey = usePelorinState(({ vsmKey }) => vsmKey);
  const { data, isLoading } = usePelorinState((state) => state.speedToTechnologyState);
  const [chosen, setChosen] = useState<SpeedToTechnology>();
  const [added, setAdded] = useState<EquipmentChoice[]>([]);
  // A new list ends the choice.
  const technology = data?.find((entry) => entry === chosen);

  useOnOpening(() => askForLostKey(order));

  // The key may arrive after the step has opened. Beneath a later one, a new list would take back
  // what the client has confirmed.
  useEffect(() => {
    if (isInFront) askForSpeeds(order, VsmKey);
  }, [order, VsmKey, isInFront]);

  const askForEquipment = ({ SpeedId, TechnologyId }: SpeedToTechnology) => {
    const { UserName } = order.getState().orderState;
    order.getEquipmentTypes({ SpeedId, TechnologyId, VsmKey, UserName });
  };

  const changeTechnology = (entry: SpeedToTechnology) => {
    const next = entry === technology ? undefined : entry;
    setChosen(next);
    setAdded([]);
    const SpeedToTechnologyId = next?.SpeedToTechnologyId ?? null;
    order.changeMainFormState({ SpeedToTechnologyId, Equipments: [] });
    if (!next) return;
    askForEquipment(next);
    // They take long, and are needed only at the very end.
    order.getTimeslots(getTimeslotsParams(order.getState().orderState));
  };

  const onSaveEquipment = (choice: EquipmentChoice) => {
    setAdded((earlier) => [...earlier, choice]);
    const { orderState } = order.getState();
    const EquipmentCodeList = [...orderState.EquipmentCodeList, choice.vsmCode];
    order.changeContextState({ orderState: { ...orderState, EquipmentCodeList } });
  };

  const addEquipment = () => {
    // No order goes on without equipment, so a list that was lost on its way is asked for again.
    const held = order.getState().equipmentTypes;
    if (technology && !held.data && !held.isLoading) askForEquipment(technology);
    navigation.navigate('PelorinAddEquipment', { onSaveEquipment });
  };

  return (
    <EquipmentScreenComponent
      equipmentValue={technology ? added : []}
      isLoading={isLoading}
      onAddEquipment={addEquipment}
      onAskAgain={() => {
        askForLostKey(order);
        askForSpeeds(order, VsmKey);
      }}
      onChangeTechnology={changeTechnology}
      onNextButtonPress={() => {
        saveDraft(order);
        navigation.navigate('PelorinContacts');
      }}
      technologies={data ?? []}
      technologyValue={technology}
    />
  );
}
