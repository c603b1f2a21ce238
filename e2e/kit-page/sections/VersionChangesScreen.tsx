/*
 * Opens the screen of version changes with two entries as route parameters. They stand against
 * their outputOrder, 2 before 1, and just the second names a picture.
 */
import { VersionChangesScreen } from '@/app/root/VersionChangesScreen';

const changes = [
  {
    outputOrder: 2,
    notificationTitle: 'Смены в приложении',
    notificationText: 'Начинай и заканчивай смену в новой вкладке.',
    buttonTitle: 'Понятно',
  },
  {
    outputOrder: 1,
    imageUuid: 'missing',
    notificationTitle: 'Сканер стал быстрее',
    notificationText: 'Наведи камеру на штрихкод: карта определится сама, даже в темноте.',
    buttonTitle: 'Дальше',
  },
];

export default function VersionChanges() {
  return <VersionChangesScreen route={{ params: { versionChanges: changes } }} />;
}
