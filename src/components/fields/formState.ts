import { type ReactNode, useState, useSyncExternalStore } from 'react';

/**
 * What a long form holds. Its screen is not redrawn by a key: each part of the page follows what it
 * shows of the form, and nothing else.
 */
export interface FormState<Held> {
  /** As it stands at this moment, for handlers; what is drawn comes from `useFormPart`. */
  get(): Held;
  set(change: (held: Held) => Held): void;
  subscribe(listener: () => void): () => void;
}

function createFormState<Held>(start: Held): FormState<Held> {
  let held = start;
  const listeners = new Set<() => void>();
  return {
    get: () => held,
    set(change) {
      held = change(held);
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** Keeps a form as long as the component lives. Using it redraws nothing. */
export function useFormState<Held>(start: () => Held) {
  const [form] = useState(() => createFormState(start()));
  return form;
}

/** Follows one thing of a form: a part as it stands or a plain value, never a new object. */
export function useFormPart<Held, Part>(
  { get, subscribe }: FormState<Held>,
  pick: (held: Held) => Part,
) {
  return useSyncExternalStore(subscribe, () => pick(get()));
}

interface FormPartProps<Held, Part> {
  form: FormState<Held>;
  pick: (held: Held) => Part;
  children: (part: Part) => ReactNode;
}

/** A place of a page that follows one thing of its form. */
export const FormPart = <Held, Part>({ form, pick, children }: FormPartProps<Held, Part>) =>
  children(useFormPart(form, pick));
