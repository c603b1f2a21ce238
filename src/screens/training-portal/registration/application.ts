/*
 * Turns what was typed for the portal's registration into either a set of faults or the request to
 * send, and turns the portal's refusal codes into text for the seller. The typed birth date goes
 * through `dateOf` once, and both the age check and `birth_date` use that result. The profile and
 * the current time are passed in, and sending the request is left to the caller.
 */
import { subYears } from 'date-fns/subYears';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { ownDayOf, writeDate } from '@/app/config/dateTexts';
import type { UserProfile } from '@/app/store/userSlice';
import { validateEmail } from '@/components/text/textFormatters';

/** The portal's numbers of the levels of education. */
export const EDUCATION_LEVELS_ENUM = {
  'Основное общее': 1,
  'Среднее полное общее': 2,
  'Среднее/начальное профессиональное': 3,
  'Неполное высшее': 4,
  Высшее: 5,
  Другое: 6,
};

export interface RegistrationForm {
  /** The digits typed so far: "31122000". */
  birthDate: string;
  sex?: 'm' | 'w';
  email: string;
  education?: number;
}

export type Faults = Partial<Record<keyof RegistrationForm, boolean>>;

export const typedOf = (date: Date) => writeDate(date, 'ddMMyyyy');

/** Nothing for a date that is typed in part, or that no calendar has. */
export function dateOf(typed: string) {
  const part = (start: number, end: number) => Number(typed.slice(start, end));
  const date = new Date(part(4, 8), part(2, 4) - 1, part(0, 2));
  // The Date constructor rolls over where it could refuse: "31022000" becomes 2 March 2000, is
  // written back as "02032000" and so differs from what was typed.
  return typedOf(date) === typed ? date : undefined;
}

/** All faults of the form at once; without any, what the portal is sent. */
export function checkRegistration(form: RegistrationForm, profile: UserProfile, now: Date) {
  const { sex, email, education } = form;
  const born = dateOf(form.birthDate);
  // `born` is a midnight while `now` has its time of day, so the 18th birthday itself already
  // passes. The result of `validateEmail` is taken as the fault: true means a bad address.
  const faults = {
    birthDate: !born || born >= subYears(now, 18),
    sex: !sex,
    email: validateEmail(email),
    education: !education,
  } satisfies Faults;
  // Naming the three values again narrows their types for the request below.
  if (!born || !sex || !education || faults.birthDate || faults.email) return { faults };

  // A missing code, or one that does not begin with a number, is sent as null.
  const outlet = Number.parseInt(profile.outletCode ?? '', 10);
  const request = {
    firstname: profile.firstName ?? '',
    lastname: profile.surname ?? '',
    middlename: profile.patronymicName ?? '',
    birth_date: ownDayOf(born),
    create_date: writeDate(now, "yyyy-MM-dd'T'HH:mm:ss"),
    education,
    email,
    phone: `7${profile.phoneNumber ?? ''}`,
    sex,
    pos_id: Number.isNaN(outlet) ? null : outlet,
  };
  return { faults, request };
}

export function refusalText(codes: string[], email: string) {
  const texts = new Map([
    ['empty_firstname', 'Некорректно заполнено имя'],
    ['empty_lastname', 'Некорректно заполнена фамилия'],
    ['invalid_birth_date', 'Некорректно заполнена дата рождения'],
    ['invalid_create_date', 'Некорректная дата создания заявки'],
    ['invalid_education_type', 'Некорректно заполнен уровень образования'],
    ['invalid_email', `Нельзя зарегистрироваться с адресом ${email}.`],
    ['invalid_phone', 'Нельзя зарегистрироваться с этим номером'],
    [
      'phone_already_exists',
      'Пользователь с твоим номером уже зарегистрирован. Воспользуйся формой для входа.',
    ],
    ['invalid_pos_id', 'Нельзя зарегистрироваться с этой торговой точкой'],
    ['invalid_sex', 'Некорректно заполнен пол'],
  ]);
  // Unknown codes drop out. When no known one is left, the joined text is empty and the general
  // message takes over.
  return codes.flatMap((code) => texts.get(code) ?? []).join('\n') || SOMETHING_WENT_WRONG;
}
