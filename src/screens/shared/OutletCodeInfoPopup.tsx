import { POPUP_NAMES } from '@/app/config/popupNames';
import { Popup } from '@/components/popups/Popup';

interface OutletCodeInfoPopupProps {
  onClose: () => void;
  testID?: string;
}

/** Tells a seller who doesn't know the outlet's code whom to ask. */
export const OutletCodeInfoPopup = ({ onClose, testID }: OutletCodeInfoPopupProps) => (
  <Popup
    name={POPUP_NAMES.OUTLET_CODE_INFO}
    oneButtonMode={{
      mainText:
        'Уточни номер твоей торговой точки у торгового представителя Kumra или своего дилера.',
      button: { text: 'Закрыть', onPress: onClose },
    }}
    testID={testID}
  />
);
