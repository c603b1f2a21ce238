/*
 * Turns the payloads of two popups into headings and rows for InfoPopup. Each describe function
 * passes its part of the payload through a shape reader first; if the reader yields nothing, the
 * empty object in its place leads to a sheet without heading or rows.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { record, textOrNumber } from '@/platform/shapes';
import { workShiftColleague } from '../model/workShift';
import { InfoPopup } from './InfoPopup';

/**
 * Blanks go before the joining, so 'A', undefined, 'B' gives 'A, B' without a stray comma. A
 * missing list gives '', for which InfoPopup draws no row.
 */
const joined = (names: (string | undefined)[] = []) => names.filter(Boolean).join(', ');

/** Who a colleague on the shift is. */
export const EmployeeInfoPopup = () => (
  <InfoPopup
    describe={({ employee }) => {
      const { name, roleList } = workShiftColleague(employee) ?? {};
      return {
        heading: name,
        rows: {
          Роль: joined(roleList?.map((role) => role.roleName)),
          'Активности в офисе': joined(roleList?.map((role) => role.workShiftActivityName)),
        },
      };
    }}
    labelWidth={130}
    name={POPUP_NAMES.EMPLOYEES_WITH_ME_POPUP}
  />
);

const office = record({ officeId: textOrNumber, giPlan: textOrNumber, traffic: textOrNumber });

/** The figures of a shift's office. */
export const OfficeInfoPopup = () => (
  <InfoPopup
    describe={({ officeInfo }) => {
      const { officeId, giPlan, traffic } = office(officeInfo) ?? {};
      return {
        heading: officeId ? `Салон №${officeId}` : undefined,
        rows: { 'План продаж GI': giPlan, 'Средний дневной трафик': traffic },
      };
    }}
    labelWidth={180}
    name={POPUP_NAMES.OFFICE_INFO_POPUP}
  />
);
