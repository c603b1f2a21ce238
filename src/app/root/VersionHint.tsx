import { StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { CONFIG_TYPES_TEXT } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { useAppSelector } from '@/app/store/store';
import { TextStyled } from '@/components/text/TextStyled';
import { device } from '@/platform/device';

/** Version, build and environment, over every screen of a build that is not for the public. */
export function VersionHint({ testID }: { testID: string }) {
  const environment = useAppSelector(({ persist }) =>
    persist.userRole === UserRole.DEALER ? persist.dealerConfigType : persist.configType,
  );
  const { isRelease, appVersion } = getConfig();
  return isRelease ? null : (
    <TextStyled style={styles.hint} testID={testID}>
      {`${appVersion} (${device.buildNumber}) ${CONFIG_TYPES_TEXT[environment]}`}
    </TextStyled>
  );
}

const styles = StyleSheet.create({
  // In the one strip that no screen uses; touches go through to what lies beneath.
  hint: {
    position: 'absolute',
    top: initialWindowMetrics?.insets.top ?? 0,
    alignSelf: 'center',
    fontSize: 9,
    lineHeight: 11,
    opacity: 0.6,
    pointerEvents: 'none',
  },
});
