import { StyleSheet } from 'react-native';
import { CONFIG_TYPES_TEXT } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { useAppSelector } from '@/app/store/store';
import { TextStyled } from '@/components/TextStyled';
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
  // Touches go through to the screen beneath.
  hint: { position: 'absolute', left: 20, bottom: 50, opacity: 0.6, pointerEvents: 'none' },
});
