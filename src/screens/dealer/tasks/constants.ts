/**
 * Holds fixed values for the task screens: the pattern for update dates, with two digits for day
 * and month, four for the year and no time of day, and a list of reasons. Each reason pairs a code
 * with a Russian name; the code is what identifies it, so rewording a name leaves it intact.
 */
export const UPDATE_DATE_FORMAT = 'dd.MM.yyyy';

/** The values are spelt as the gateway spells them. */
export const FIRST_LINE_HELP_DESK_REASONS = [
  { value: 'DownloadIssue', name: 'Проблема со скачиванием/загрузкой файла' },
  { value: 'ReportIssue', name: 'Проблема с формированием и скачиванием отчетов' },
  { value: 'PageNotLoadIssue', name: 'Проблема с загрузкой страниц' },
  { value: 'UserRegistrationIssue', name: 'Проблемы с регистрацией пользователей' },
  { value: 'Consultation', name: 'Консультация по работе Портала' },
  { value: 'AssignTaskIssue', name: 'Проблемы с назначением задач на пользователя' },
  { value: 'AccessPortalIssue', name: 'Проблема с доступом на Портал' },
  { value: 'AssignDealerId', name: 'Привязка dealer_id к учетной записи' },
  { value: 'Tarvelo', name: 'Проблема с доступом в Tarvelo' },
  { value: 'IncorrertReportData', name: 'Неверные данные в отчете' },
  { value: 'TyposIssue', name: 'Опечатки на портале' },
  { value: 'UserProfileAdministration', name: 'Администрирование учетных записей' },
  { value: 'Other', name: 'Прочее' },
];
