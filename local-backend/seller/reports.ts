/*
 * Takes two kinds of reports from the app, events and corrections of document fields, checks their
 * shape and appends both to one list with the sender's id.
 */
import { call } from '../core/call';
import { list, nullable, oneOf, record, text } from '../core/shapes';
import { memory } from '../core/world';
import { done } from './answers';
import { signedIn } from './doors';

const event = record({
  eventType: oneOf('SCREENSHOT', 'SELL_ATTEMPT'),
  geolocation: text,
  addInformationField: text,
});

/** What a seller changed in the fields that were read from a client's document. */
const correction = record({
  documentType: text,
  geolocation: text,
  typeAndFields: list(record({ fieldName: text, readString: nullable(text), savedString: text })),
});

/**
 * The two kinds lie mixed in order of arrival and carry no label, so a reader has to tell them
 * apart by their fields, such as `eventType`.
 */
const reports = memory(() => [] as { userId: number; report: unknown }[]);

export const reportCalls = [
  call('POST /report/secured/log/event', signedIn, { body: event }, ({ body, caller, world }) => {
    reports(world).push({ userId: caller.seller.userId, report: body });
    return done();
  }),
  call(
    'POST /report/secured/adjustment-report/fields/correct',
    signedIn,
    { body: correction },
    ({ body, caller, world }) => {
      reports(world).push({ userId: caller.seller.userId, report: body });
      return done();
    },
  ),
];
