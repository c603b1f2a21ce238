import type { PelorinAnswer } from '@/api/groups/pelorinApi';
import { answer, asItCame, type Shape, text } from '@/platform/shapes';
import { serviceResponse, servicesMessageTypes } from '../model/serviceResponse';

export type Outcome = 'success' | 'warning' | 'error' | 'failure';

export interface Result<Data> {
  outcome: Outcome;
  /** None after a failure, and where the answer's data are of no use. */
  data: Data | null;
  message: string | null;
}

export type Mapping<Data> = (answer: PelorinAnswer) => Result<Data>;

/** A warning is a success with a remark. */
export const isSuccess = ({ outcome }: Result<unknown>) =>
  outcome === 'success' || outcome === 'warning';

const outcomes: Record<number, Outcome> = {
  [servicesMessageTypes.success]: 'success',
  [servicesMessageTypes.warning]: 'warning',
  [servicesMessageTypes.error]: 'error',
};

/** Judges an answer by its envelope. A body that is none is a failure, and null is no answer at all. */
export const processRequestResult =
  <Data>(shape: Shape<Data>): Mapping<Data> =>
  ({ data: body }) => {
    if (body === null) throw new Error('The answer is empty');
    const { ResultType = 0, Data, MessageText } = serviceResponse(asItCame)(body);
    const outcome = outcomes[ResultType] ?? 'failure';
    const data = outcome === 'failure' ? null : (shape(Data) ?? null);
    return { outcome, data, message: MessageText ?? null };
  };

function outcomeOfStatus(status: number): Outcome {
  if (status < 200 || status > 499) return 'failure';
  if (status >= 400) return 'error';
  return status >= 300 ? 'warning' : 'success';
}

const plainMessage = answer({ message: text });

/** Judges an answer by its HTTP status; its whole body is the data. */
export const processRestRequestResult =
  <Data>(shape: Shape<Data>): Mapping<Data> =>
  ({ status, data: body }) => {
    const outcome = outcomeOfStatus(status);
    const data = outcome === 'failure' ? null : (shape(body) ?? null);
    return { outcome, data, message: plainMessage(body).message ?? null };
  };
