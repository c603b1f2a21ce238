/*
 * Holds the lines for each sort of IT support request and builds the finished lists once, when the
 * module loads. Every list begins with the same two lines, the task's description and the type of
 * service, followed by those of its sort in the order written. Lines can be shared between sorts
 * because they keep nothing of a task: the value is read from the task passed in at drawing time.
 */
import { description, field, type Line, phone, several, titled, unlessEmpty } from './fieldLines';

/**
 * Reads the same key as outletCode below; only the label differs, so the choice between them is
 * one of wording. The two address lines are such a pair as well.
 */
const posId = field('POSID салона: ', 'ttCode');
const salonAddress = field('Адрес салона: ', 'ttAddress');
const outletCode = field('Код торговой точки: ', 'ttCode');
const outletAddress = field('Адрес торговой точки: ', 'ttAddress');
const salonContacts = field('Контакты в салоне: ', 'ttContacts');
const dealer = field('Дилер: ', 'dealer');
const counterNumber = field('Серийный номер счётчика: ', 'counterSerialNumber');

/**
 * Spread into a block as three neighbouring lines, each of which is left out on its own when its
 * result is missing.
 */
const speedTest = [
  field('Входящая скорость по результатам теста (Мбит/с): ', 'downloadSpeed'),
  field('Исходящая скорость по результатам теста (Мбит/с): ', 'uploadSpeed'),
  field('Результаты ping (мс): ', 'pingResult'),
];

/**
 * The arguments are keys in the task's data, not the values themselves, since the sorts store the
 * same three facts under different keys. The number goes through the phone rule, which puts "+7"
 * before ten characters and a bare "+" before eleven.
 */
const specialist = (name: string, mail: string, number: string) => [
  field('ФИО IT-специалиста: ', name),
  field('Почта IT-специалиста: ', mail),
  phone('Номер телефона IT-специалиста: ', number),
];

/**
 * Here one field can hold many codes: "101;102" is shown as "101, 102". Both Wi-Fi sorts use this
 * same array, so a change here affects adding and removing alike.
 */
const wiFi = [several('POSID салона: ', 'ttCode'), ...specialist('fio', 'mail', 'phone')];

/**
 * Labels must differ within a block, the two common ones in front included, because TaskFields
 * uses them as React keys. A titled line shows its bare label while its list has not arrived or no
 * code matches; wrapped in unlessEmpty it stays hidden until there is a title. The keys have to
 * match the task's data exactly, and they vary between sorts: the salon's code is under "posId" in
 * one and under "ttCode" in another.
 */
const BLOCKS: Record<string, Line[]> = {
  CONSULTATION_ON_SETTING_UP_EQUIPMENT: [
    field('Описание задачи: ', 'description'),
    field('POSID салона: ', 'posId'),
    dealer,
    unlessEmpty(titled('Направление: ', 'consultingSubject', 'consultingSubjects')),
  ],
  DEALER_IT_CONTACTS: [
    several('Код торговой точки: ', 'posId'),
    ...specialist('fio', 'mail', 'phone'),
  ],
  MONITORING_REMOVE_OR_DIAGNOSE_CAMERA: [
    titled('Источник: ', 'source', 'cameraSources'),
    posId,
    salonAddress,
    titled('Проблемы с камерой: ', 'problemsWithCamera', 'cameraProblems'),
    field('Примеры: ', 'examples'),
  ],
  SERVICE_INFORMATION_ABOUT_SUPPORT: [
    titled('Направление: ', 'serviceDirection', 'serviceDirections'),
    field('Что необходимо: ', 'whatNeeded'),
  ],
  MONITORING_ADD_CAMERA: [
    posId,
    outletAddress,
    field('Документ на поставку видео камеры, либо лицензии: ', 'doc'),
    ...speedTest,
    titled('Модель видеокамеры: ', 'cameraModel', 'cameraModels'),
    titled('Способ подключения камеры: ', 'cameraConnectionType', 'cameraConnectionTypes'),
    titled('Способ подключения к интернет: ', 'internetConnectionType', 'internetConnectionTypes'),
    field('IP адрес: ', 'ip'),
    field('Маска: ', 'mask'),
    field('Шлюз: ', 'gateway'),
    field('Логин: ', 'login'),
    field('Адрес электронной почты для отправки настроек: ', 'mail'),
  ],
  MONITORING_ADD_CAMERA_PERMISSION: [
    dealer,
    posId,
    salonAddress,
    field('Контакты IT специалиста дилера: ', 'itSpecialistContacts'),
  ],
  MONITORING_CHECK_CAMERA: [
    posId,
    salonAddress,
    ...speedTest,
    field('Требуемые изменения: ', 'requiredChanges'),
  ],
  MONITORING_REMOVE_CAMERA: [
    posId,
    salonAddress,
    field('Обоснование для удаления: ', 'justificationForRemoval'),
  ],
  VIRTUAL_SHOWCASE: [
    outletCode,
    outletAddress,
    salonContacts,
    field('Описание проблемы: ', 'problem'),
  ],
  VISITOR_3DCOUNTERS_CHECK: [
    field('Серийный номер счетчика: ', '3DCounterNum'),
    outletCode,
    ...specialist('IT_spec_name', 'IT_spec_email', 'IT_spec_phonenum'),
  ],
  VISITOR_COUNTERS: [
    counterNumber,
    posId,
    salonAddress,
    field('Ранее стоял в салоне: ', 'previousTtAddress'),
    field('Ранее стоял по адресу: ', 'previousTtAddressString'),
    unlessEmpty(titled('Тип операции: ', 'visitorsCounterOperationType', 'counterOperationTypes')),
  ],
  VISITOR_COUNTERS_PROBLEM: [
    counterNumber,
    outletCode,
    outletAddress,
    salonContacts,
    field('Описание проблемы: ', 'problemDescription'),
  ],
  WI_FI_ADD_SALON: wiFi,
  WI_FI_REMOVE_SALON: wiFi,
};

/** The lines of each sort of request to the IT support. */
export const itSupportBlocks = new Map(
  Object.entries(BLOCKS).map(([sort, lines]) => [
    sort,
    [description(), field('Тип услуги: ', 'title'), ...lines],
  ]),
);
