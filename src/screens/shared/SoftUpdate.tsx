import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { NoticePanel } from '@/components/page/NoticePanel';
import { icons } from '@/components/pictures/icons';
import { openStore } from './openStore';

/** Says that a newer version of the app is out, and leads to it. */
export const SoftUpdate = ({ testID }: { testID?: string }) => (
  <NoticePanel
    icon={icons.RefreshIcon}
    look={{ backgroundColor: colors.lightBlueBG }}
    mainText="Вышла новая версия. Мы подготовили кое‑что новое и сделали приложение еще лучше."
    onPress={() => {
      trackEvent('Main', 'soft_update_block_press');
      openStore();
    }}
    subtitleText="Обновить приложение"
    testID={testID}
  />
);
