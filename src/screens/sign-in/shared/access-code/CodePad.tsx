import type { ComponentProps } from 'react';
import { PinComponent } from '@/components/code-pad/PinComponent';
import { type FormState, useFormPart } from '@/components/fields/formState';

export interface CodePadProps
  extends Omit<ComponentProps<typeof PinComponent>, 'code' | 'isErrorOccurred'> {
  entry: FormState<{ code: string; isWrong?: boolean }>;
}

/** Follows the entry itself, so that a digit redraws the pad and not its screen. */
export const CodePad = ({ entry, ...pad }: CodePadProps) => (
  <PinComponent
    {...pad}
    code={useFormPart(entry, ({ code }) => code)}
    isErrorOccurred={useFormPart(entry, ({ isWrong }) => isWrong)}
  />
);
