import type { Reducer } from '../actions';
import type { Answered, Family } from '../families';
import type { Loading, OrderLoadingStatus, OrderStoreState } from '../state';

export const together =
  (...reducers: (Reducer | undefined)[]): Reducer =>
  (state, action) => {
    for (const reducer of reducers) reducer?.(state, action);
  };

interface Stages<Argument, Data> {
  start?: (state: OrderStoreState, argument: Argument) => void;
  success?: (state: OrderStoreState, answered: Answered<Argument, Data>) => void;
  /** An error answer, a failure, or no answer at all. */
  failed?: (state: OrderStoreState, answered: Answered<Argument, Data>) => void;
}

export const onRequest = <Argument, Data>(
  family: Family<Argument, Data>,
  { start, success, failed }: Stages<Argument, Data>,
) =>
  together(
    start && family.start.on(start),
    success && family.success.on(success),
    failed && family.error.on(failed),
    failed && family.failure.on(failed),
  );

/** Keeps the last good answer in a field. */
export const keeping = <Argument, Field extends keyof OrderStoreState, Data>(
  family: Family<Argument, Data & OrderStoreState[Field]>,
  field: Field,
) =>
  family.success.on((state, { data }) => {
    if (data !== null) state[field] = data;
  });

/** Keeps the last good answer beside the flags of its request. */
export const keepingWithFlags = <Argument, Data>(
  family: Family<Argument, Data>,
  fieldOf: (state: OrderStoreState) => Loading<Data> & { isError?: boolean },
) => {
  const end = (state: OrderStoreState, isError: boolean) => {
    const field = fieldOf(state);
    field.isLoading = false;
    if ('isError' in field) field.isError = isError;
  };
  return onRequest(family, {
    start(state) {
      fieldOf(state).isLoading = true;
    },
    success(state, { data }) {
      fieldOf(state).data = data;
      end(state, false);
    },
    failed: (state) => end(state, true),
  });
};

/** Answers come in any order, and none takes a finished loading back. */
export function reachStage(state: OrderStoreState, stage: OrderLoadingStatus) {
  if (state.orderLoadingStatus !== 'Finished') state.orderLoadingStatus = stage;
}
