/** The areas of the portal, and their parts, under which the reports know its events. */
export const TASKS_DEALER = 'tasks_dealer';
export const MB_KPI_DEALER = 'mb_kpi_dealer';
export const REPORTS_DEALER = 'reports_dealer';
export const REPORTS_IN_PROGRESS_POPUP_DEALER = 'reports_in_progress_popup_dealer';
export const REPORT_FORMING_POPUP = 'report_forming_popup';
export const FILTER = 'filter';
