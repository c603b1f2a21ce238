/*
 * Lists the options of one class in a popup and applies each tap to the order. The kind decides
 * how it behaves: a base option replaces the former one and closes the popup, while additional
 * options are switched on and off with the popup left open.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ChoicePopup } from '../frame/ChoicePopup';
import type { VsmServiceClass, VsmTariffOption } from '../model/answers';
import { useVsmContext } from '../VsmContext';
import { sendOptionMetric } from './metrics';
import { OptionFace } from './OptionFace';
import { chosenOptionsOf, isAmong, withOption } from './tariffs';

export interface VsmOptionChoice extends VsmServiceClass {
  options: VsmTariffOption[];
  /** One base option, or any number of additional ones. */
  kind: 'main' | 'optional';
}

/** Every tap goes into the order at once, and the marks are read from there. */
export function VSMSelectOptionPopup(props: VsmOptionChoice & { testID?: string }) {
  const { svcClassId, svcClassType, options, kind, testID } = props;
  const dispatch = useAppDispatch();
  const { vsmData, setVsmData } = useVsmContext();
  const selectedOptions = chosenOptionsOf(vsmData);
  const isAdditional = kind === 'optional';

  const rows = options.map((option) => {
    // Compares both the option's id and its class, so equal ids in two classes are not confused.
    const isMarked = isAmong(selectedOptions, option);
    const onPress = () => {
      setVsmData((order) => withOption(order, option));
      if (!isAdditional) dispatch(hidePopupAction());
      // Taking an additional option away sends nothing. `isMarked` is the state before the tap, so
      // an unmarked row is one being added.
      if (!isAdditional || !isMarked) sendOptionMetric(svcClassId, kind, 'select');
    };
    return { face: <OptionFace option={option} />, isMarked, onPress };
  });

  return (
    <ChoicePopup
      isMultiple={isAdditional}
      name={POPUP_NAMES.VSM_SELECT_OPTION_POPUP}
      rows={rows}
      testID={testID}
      title={svcClassType}
    />
  );
}
