/*
 * Lets the user pick one of the macro-regions that the gateway lists, as a secondary popup above
 * the one that forms a report. The list is fetched when the component mounts, not when the popup
 * opens, and the first region is chosen straight away. The parent holds the choice; the store
 * holds whether the popup is asked for. The reset button goes back to the first region, not to
 * none.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hideSecondaryPopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { Popup } from '@/components/popups/Popup';
import type { DealerSubunit } from '../model/dealerRecords';

const name = POPUP_NAMES.DEALER_CHOOSE_MACROREGION_POPUP;
const FAILED = 'При получении списка макрорегионов произошла ошибка';

interface ChooseMacroRegionPopupProps {
  selectedMacroRegion: DealerSubunit | undefined;
  setSelectedMacroRegion: (macroRegion: DealerSubunit | undefined) => void;
}

/** The macro-region of a report; the gateway's first one until another is chosen. */
export function ChooseMacroRegionPopup({
  selectedMacroRegion,
  setSelectedMacroRegion,
}: ChooseMacroRegionPopupProps) {
  const dispatch = useAppDispatch();
  /** None until the gateway has answered. */
  const [macroRegions, setMacroRegions] = useState<DealerSubunit[]>();

  // Calls the parent's latest setter without being a dependency of the effect, so a new function
  // from the parent does not start another fetch.
  const select = useEffectEvent(setSelectedMacroRegion);
  useEffect(() => {
    let isShown = true;
    const load = async () => {
      const loaded = await apiCatalogue.dealerReportApi
        .fetchMacroRegionList()
        .catch(() => undefined);
      // After the unmount a late answer must neither raise a banner nor choose a region for a
      // parent that has just been cleared.
      if (!isShown) return;
      if (!loaded) dispatch(showErrorMessageAction(FAILED));
      // A failure is kept as an empty list, apart from undefined, which means that the answer is
      // still awaited.
      setMacroRegions(loaded ?? []);
      select(loaded?.[0]);
    };
    load();
    return () => {
      isShown = false;
      // The choice lives in the parent, so it is taken back here, or it would outlast the list it
      // came from.
      select(undefined);
    };
  }, [dispatch]);

  // Asked for with nothing to show, or without the popup beneath, it must not wait in the store.
  const isInVain = useAppSelector(
    ({ app }) =>
      app.secondaryPopup?.name === name &&
      (macroRegions?.length === 0 || app.popup?.name !== POPUP_NAMES.DEALER_FORMING_REPORT_POPUP),
  );
  // While the list is undefined its length is not 0, so a popup asked for early stays in the store
  // and appears once regions arrive. If none arrive, it is hidden here.
  useEffect(() => {
    if (isInVain) dispatch(hideSecondaryPopupAction());
  }, [isInVain, dispatch]);

  // Stands below the hooks, which must run on each render, and covers both the awaited and the
  // empty list.
  if (!macroRegions?.length) return null;
  return (
    <Popup name={name} testID="ChooseMacroRegionPopup" title="Макрорегион">
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.choices}>
        {macroRegions.map((macroRegion) => (
          <SelectionButton
            key={macroRegion.id}
            onPress={() => setSelectedMacroRegion(macroRegion)}
            selected={macroRegion.id === selectedMacroRegion?.id}
            title={macroRegion.name ?? ''}
          />
        ))}
      </ScrollView>
      <Button
        buttonStyle={styles.choose}
        onPress={() => dispatch(hideSecondaryPopupAction())}
        title="Выбрать"
      />
      <Button
        onPress={() => setSelectedMacroRegion(macroRegions[0])}
        title="Сбросить"
        type="secondary"
      />
    </Popup>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', padding: 16, paddingRight: 6 },
  choose: { marginBottom: 4 },
});
