/*
 * Holds what is typed, the open tab and the error marks, and leaves the drawing to the component.
 * A submit turns the open tab into an identification: if there is one, the card is requested and
 * the answer goes to `admit`; if not, the fields are marked instead. Both tabs share one record,
 * so digits typed in one survive a switch to the other.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { requestCameraPermission } from '@/api/device/permissions';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { useSale } from '../model/sellSimClientDataContext';
import { ALLOW_CAMERA_ACCESS } from '../model/simVocabulary';
import { availableCard, tellUntold } from '../shared/availableCard';
import { withFreshStart } from '../shared/startSale';
import { useSaleStep } from '../useSaleStep';
import { ManualInputSIMscreenComponent } from './ManualInputSIMscreenComponent';
import {
  identificationOf,
  incompleteFields,
  TabSim,
  type TypedCard,
  wrongFields,
} from './typedCard';
import { useSimAdmission } from './useSimAdmission';

/**
 * Needs nothing from a render, so it can live outside the component and stays the same function
 * throughout.
 */
const tell = (text: string) => store.dispatch(showErrorMessageAction(text));

/** Takes a card in by what is printed on it. */
export const ManualInputSIMscreen = withFreshStart(function ManualInputSIMscreen() {
  const navigation = useSellerNavigation();
  const { SIMcards = [] } = useSellerParams<'ManualInputSIM'>();
  const sale = useSale();
  const { track } = useSaleStep('intake');
  const admit = useSimAdmission('typed', tell);
  const [tab, setTab] = useState(TabSim.NumberAndPUK);
  const [typed, setTyped] = useState<TypedCard>({ phoneNumber: '', PUKcode: '', IccValue: '' });
  const [wrong, setWrong] = useState({ phoneNumber: false, PUKcode: false, IccValue: false });

  const type = (field: keyof TypedCard, digits: string) => {
    // Worked out first, because `typed` keeps the old digits until the next render and the check
    // below must see the new ones.
    const next = { ...typed, [field]: digits };
    setTyped(next);
    // Typing only ever clears a mark, once the field is complete; marks are set by `submit` alone.
    if (wrong[field] && !incompleteFields(next)[field]) setWrong({ ...wrong, [field]: false });
  };

  const submit = () => {
    track('SIM_Information', 'sim_Information_get_data');
    Keyboard.dismiss();
    const identification = identificationOf(typed, tab);
    if (identification) {
      // The failure handler is the second argument of `then`, so it hears of a failed request but
      // not of an error thrown by `admit`.
      underLoader(() =>
        availableCard(identification, 'typed').then(admit, (failure) => tellUntold(sale, failure)),
      );
    } else setWrong(wrongFields(typed, tab));
  };

  const scan = async () => {
    track('SIM_Information', 'sim_Information_scan_sim');
    if ((await requestCameraPermission(ALLOW_CAMERA_ACCESS)) !== 'granted') return;
    Keyboard.dismiss();
    navigation.push('ScanSIM', { SIMcards });
  };

  return (
    <ManualInputSIMscreenComponent
      onScanPress={scan}
      onSubmit={submit}
      onTabChange={setTab}
      onType={type}
      tab={tab}
      typed={typed}
      wrong={wrong}
    />
  );
});
