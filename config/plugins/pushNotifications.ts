import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
} from 'expo/config-plugins';

/** The picture under the name that expo-notifications gives it, and under the app's own. */
const DRAWN_ICON = '@drawable/notification_icon';
const ICON = 'push_notification_icon';

const ICON_RESOURCE = `<?xml version="1.0" encoding="utf-8"?>
<resources>
  <item name="${ICON}" type="drawable">${DRAWN_ICON}</item>
</resources>
`;

/** What Firebase's own manifest leaves empty or white, and the build must take from ours. */
const REPLACED: Record<string, string> = {
  'com.google.firebase.messaging.default_notification_channel_id': 'android:value',
  'com.google.firebase.messaging.default_notification_color': 'android:resource',
};

/**
 * Android shows a push message by itself while the app is not in front: it then looks like those
 * that the app shows. Completes what the plugin of expo-notifications has entered.
 */
export const withPushNotificationLook: ConfigPlugin = (config) =>
  withAndroidManifest(
    withDangerousMod(config, [
      'android',
      (project) => {
        const resources = join(project.modRequest.platformProjectRoot, 'app/src/main/res');
        writeFileSync(join(resources, 'values/push_notifications.xml'), ICON_RESOURCE);
        return project;
      },
    ]),
    (project) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
      for (const { $: entry } of application['meta-data'] ?? []) {
        if (entry['android:resource'] === DRAWN_ICON)
          entry['android:resource'] = `@drawable/${ICON}`;
        const replaced = REPLACED[entry['android:name']];
        if (replaced) Object.assign(entry, { 'tools:replace': replaced });
      }
      return project;
    },
  );
