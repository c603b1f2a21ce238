import { phoneFormat } from '@/components/text/textFormatters';
import type { DealerTask, TaskReferenceItem } from '../../model/tasks';
import type { ReferenceName } from './referenceLists';

/** A line of a block: its label, and where its value comes from. */
export interface Line {
  label: string;
  /** Gives nothing when the line is not shown. */
  value: (task: DealerTask, references: TaskReferenceItem[]) => string | undefined;
  /** The list by which its codes become titles. */
  reference?: ReferenceName;
}

export const present = (value?: string) => value || undefined;

const pieces = (joined: string) => joined.split(';').filter(Boolean);

const shown =
  (rule: (value: string) => string | undefined) =>
  (label: string, name: string): Line => ({
    label,
    value: ({ data }) => (data[name] ? rule(data[name]) : undefined),
  });

/** Numbers come with or without the country's code. */
function fullPhoneNumber(phone: string) {
  if (phone.length < 10) return undefined;
  if (phone.length === 10) return `+7${phone}`;
  return phone.length === 11 ? `+${phone}` : phone;
}

export const field = shown((value) => value);

export const several = shown((joined) => pieces(joined).join(', '));

export const phone = shown((number) => present(phoneFormat(fullPhoneNumber(number))));

export const yesOrNo = (label: string, name: string): Line => ({
  label,
  value: ({ data }) => (data[name] === 'true' ? 'Да' : 'Нет'),
});

export const description = (label = ''): Line => ({
  label,
  value: (task) => present(task.description),
});

/** The titles of one code or of several; while none is known, the label stands alone. */
export const titled = (label: string, name: string, reference: ReferenceName): Line => ({
  label,
  reference,
  value: ({ data }, references) => {
    if (!data[name]) return undefined;
    const key = reference === 'serviceDirections' ? 'mnemonic' : 'id';
    return pieces(data[name])
      .map((code) => references.find((entry) => entry[key] === code)?.title)
      .filter(Boolean)
      .join(', ');
  },
});

export const unlessEmpty = (line: Line): Line => ({
  ...line,
  value: (task, references) => present(line.value(task, references)),
});
