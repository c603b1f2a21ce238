/**
 * Holds sample field values for IT support requests, one set for each sort, keyed by the sort's
 * code. It is plain data: the constants above the table are spread or picked into the entries, so
 * the same salon, specialist and dealer recur across requests. The salon's code and address repeat
 * those of outlet 104512 in UNITS and should change together with them.
 */
const salon = { ttCode: '104512', ttAddress: 'Казань, ул. Баумана, 17' };
/**
 * Only the requests about the showcase and the broken counter carry this contact; it is one text
 * with name and phone together.
 */
const ttContacts = 'Марина, +7 958 070-11-22';
/**
 * Entries that spread this get the fields fio, mail and phone, while others take single values
 * under their own field names. The phone has ten digits without the country code; the 3D counter
 * request puts a 7 in front and so gets eleven.
 */
const specialist = { fio: 'Лапин Егор Ильич', mail: 'lapin@dealer.example', phone: '9580701133' };
/**
 * Numbers are written as text because the table's type allows nothing else as a field. Fields with
 * several codes are one text with semicolons, and not evenly so: '104512;104513;' split at each
 * semicolon gives an empty third piece, and '1;;3' an empty one in the middle.
 */
const speed = { downloadSpeed: '48', uploadSpeed: '21', pingResult: '14' };
/**
 * The same name as dealer 5501 in UNITS, the parent of that outlet.
 */
const dealer = 'ООО «Связь-Регион»';

/** The fields of one request of each sort; the codes are those of the reference lists. */
export const IT_SUPPORT_REQUESTS: Record<string, { title: string } & Record<string, string>> = {
  MONITORING_ADD_CAMERA: {
    title: 'Подключение камеры',
    ...salon,
    ...speed,
    doc: 'Накладная № 318',
    cameraModel: '1',
    cameraConnectionType: '2',
    internetConnectionType: '1',
    ip: '192.0.2.15',
    mask: '255.255.255.0',
    gateway: '192.0.2.1',
    login: 'salon104512',
    mail: specialist.mail,
  },
  MONITORING_REMOVE_OR_DIAGNOSE_CAMERA: {
    title: 'Диагностика камеры',
    ...salon,
    source: '1',
    problemsWithCamera: '1;;3',
    examples: 'Вчера с 14:00 до 16:00',
  },
  MONITORING_ADD_CAMERA_PERMISSION: {
    title: 'Доступ к камере',
    ...salon,
    dealer,
    itSpecialistContacts: specialist.mail,
  },
  MONITORING_CHECK_CAMERA: {
    title: 'Проверка камеры',
    ...salon,
    ...speed,
    requiredChanges: 'Повернуть к кассе',
  },
  MONITORING_REMOVE_CAMERA: {
    title: 'Удаление камеры',
    ...salon,
    justificationForRemoval: 'Салон закрывается',
  },
  VIRTUAL_SHOWCASE: {
    title: 'Виртуальная витрина',
    ...salon,
    ttContacts,
    problem: 'Экран не включается',
  },
  WI_FI_ADD_SALON: { title: 'Подключение Wi-Fi', ttCode: '104512;104513;', ...specialist },
  WI_FI_REMOVE_SALON: { title: 'Отключение Wi-Fi', ttCode: '104514', ...specialist },
  DEALER_IT_CONTACTS: { title: 'Контакты ИТ-специалиста', posId: '104512;104513', ...specialist },
  SERVICE_INFORMATION_ABOUT_SUPPORT: {
    title: 'Сведения о поддержке',
    serviceDirection: 'VIDEO;WI_FI',
    whatNeeded: 'График работы в праздники',
  },
  CONSULTATION_ON_SETTING_UP_EQUIPMENT: {
    title: 'Консультация по настройке',
    description: 'Как развести камеру и кассу по разным сетям?',
    posId: salon.ttCode,
    dealer,
    consultingSubject: '1;2',
  },
  VISITOR_COUNTERS: {
    title: 'Счётчик посетителей',
    ...salon,
    counterSerialNumber: 'VC-20871',
    previousTtAddress: '104490',
    previousTtAddressString: 'Казань, пр. Победы, 91',
    visitorsCounterOperationType: '2',
  },
  VISITOR_COUNTERS_PROBLEM: {
    title: 'Неисправность счётчика',
    ...salon,
    ttContacts,
    counterSerialNumber: 'VC-20455',
    problemDescription: 'Считает каждого дважды',
  },
  VISITOR_3DCOUNTERS_CHECK: {
    title: 'Проверка 3D-счётчика',
    ttCode: salon.ttCode,
    '3DCounterNum': '3D-00912',
    IT_spec_name: specialist.fio,
    IT_spec_email: specialist.mail,
    IT_spec_phonenum: `7${specialist.phone}`,
  },
};
