/*
 * Lists the map apps found on the phone and opens the chosen one with a route to the client. Two
 * lookups start when the popup mounts: the apps become its rows, the seller's position becomes the
 * start of the route. Until the apps are known, only the address and the cancel button are there.
 * A tap has the app's own `linkOf` build the link, which `otherApps` then opens.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getLocation } from '@/api/device/location';
import { internalMessage } from '@/api/requestParts';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { icons } from '@/components/pictures/icons';
import { afterClosing } from '@/components/popups/afterClosing';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import type { Position } from '@/platform/location';
import { installedMapApps, type MapApp } from '@/platform/mapApps';
import { otherApps } from '@/platform/otherApps';
import { number } from '@/platform/shapes';
import { ActionsPopup } from './ActionsPopup';

/** Where the seller is, if that is known without asking. */
async function ownPosition() {
  // A failed lookup becomes an empty text, which splits into a single part, so the longitude is
  // missing and the answer is undefined. Half a position is never returned.
  const [latitude, longitude] = (await getLocation().catch(() => '')).split(',').map(number);
  return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
}

interface DeliveryAddressProps {
  /**
   * Shown above the rows, and used as the destination when there is no `point`.
   */
  address: string;
  /** Without it the map looks for the address. */
  point?: Position;
  testID: string;
}

/** Opens the way to the client in a map app of the seller's choice. */
export function DeliveryAddressPopup({ address, point, testID }: DeliveryAddressProps) {
  const dispatch = useAppDispatch();
  const [apps, setApps] = useState<MapApp[]>([]);
  // Undefined while the position is being looked up and when it can't be had; the link is then
  // built without a start, so a tap needn't wait for it.
  const [from, setFrom] = useState<Position>();
  // The lookups run side by side, so a slow position doesn't hold back the rows. The empty
  // dependency list keeps renders from repeating them.
  useEffect(() => {
    installedMapApps().then(setApps);
    ownPosition().then(setFrom);
  }, []);

  // A link that can't be opened ends in an error message from the store instead of an unhandled
  // rejection.
  const open = ({ linkOf }: MapApp) =>
    otherApps
      .open(linkOf({ to: point ?? address, from }))
      .catch(() => dispatch(showErrorMessageAction(internalMessage)));

  return (
    <ActionsPopup
      actions={apps.map((app) => ({
        icon: icons.LocationIcon,
        title: app.name,
        onPress: afterClosing(() => open(app)),
      }))}
      foot={
        <Button
          onPress={afterClosing()}
          testID={testId(testID, 'CancelButton')}
          title="Отменить"
          type="secondary"
        />
      }
      head={<TextStyled style={styles.address}>{address}</TextStyled>}
      name={POPUP_NAMES.DELIVERY_ADDRESS_POPUP}
      testID={testID}
      title="В каком приложении открыть адрес?"
    />
  );
}

const styles = StyleSheet.create({
  address: { marginTop: 6, marginHorizontal: 16, color: colors.gray, textAlign: 'center' },
});
