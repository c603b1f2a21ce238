import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { NO_CONNECTION } from '@/api/device/canSendNow';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { network } from '@/platform/network';

/** Whether there is a connection: unknown until the first report. */
export function useConnection() {
  const [isConnected, setConnected] = useState<boolean>();
  useEffect(() => {
    network.isConnected().then(setConnected);
    return network.onChange(setConnected);
  }, []);
  return { isConnected, askAgain: () => network.isConnected().then(setConnected) };
}

interface NoConnectionProps {
  onRefresh: () => void;
  /** Above the tab bar, which is the way out. */
  hideButtons?: boolean;
  testID?: string;
}

/** Stands in place of a page of the web. */
export const NoConnection = ({ onRefresh, hideButtons, testID }: NoConnectionProps) => (
  <FullScreenInfo
    buttons={[{ buttonTitle: 'Обновить', onPress: onRefresh }]}
    icon={icons.SmthWentWrongIcon}
    mainText={NO_CONNECTION}
    screenWrapper={{ hideButtons }}
    testID={testID}
    title="Нет соединения"
  />
);

/** The notice's picture, unseen: a browser cannot fetch it any more when there is no connection. */
export const NoConnectionPicture = () => (
  <Image source={icons.SmthWentWrongIcon} style={styles.unseen} />
);

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 0, height: 0 } });
