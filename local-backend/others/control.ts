/*
 * Lets a test or a developer change the state of a running back end and look at what it has
 * recorded. The calls hold no state of their own: they pass the checked body and the world to the
 * modules that own the clock, the misbehaviour, the conversations and the rest. Every call goes
 * through the same check of the content type, the two GET calls included.
 */
import { call } from '../core/call';
import { expectHeader } from '../core/headers';
import { sentMessages } from '../core/messages';
import { behave, type Misbehaviour, misbehave } from '../core/misbehaviour';
import type { Service } from '../core/service';
import {
  anything,
  either,
  number,
  oneOf,
  optional,
  record,
  type Shape,
  text,
} from '../core/shapes';
import { receivedRequests } from '../core/traffic';
import { moveClock } from '../core/world';
import { conversationOf, writeAsOperator } from '../helpDesk/conversations';
import { REMOTE_KEYS, remoteValues } from './remoteConfig';

/**
 * The answer is either one of two words, "none" or "cut", or a full reply with its status and
 * JSON.
 */
const misbehaviour: Shape<Misbehaviour> = record({
  path: text,
  method: optional(text),
  times: optional(number),
  delay: optional(number),
  answer: optional(
    either(oneOf('none', 'cut'), record({ status: number, json: anything, text: optional(text) })),
  ),
});

/** A page of another site can't send this type without being asked first, and is then refused. */
const ownProgram = (headers: Headers) => {
  // The pattern takes the bare type alone: "application/json; charset=utf-8" does not match it.
  expectHeader(headers, 'Content-Type', /^application\/json$/);
};

/** How tests and developers steer the back end; `controlOf` calls them. */
export const control: Service = {
  addresses: ['/control'],
  isHidden: true,
  refusal: (_status, reason) => ({ message: reason }),
  calls: [
    call('POST /reset', ownProgram, {}, ({ world }) => world.startOver()),
    call('POST /misbehave', ownProgram, { body: misbehaviour }, ({ body, world }) =>
      misbehave(world, body),
    ),
    call('POST /behave', ownProgram, {}, ({ world }) => {
      behave(world);
    }),
    call('POST /clock', ownProgram, { body: record({ seconds: number }) }, ({ body, world }) =>
      moveClock(world, body.seconds),
    ),
    call(
      'POST /remote-config',
      ownProgram,
      { body: record({ key: oneOf(...REMOTE_KEYS), value: text }) },
      ({ body, world }) => {
        // Changes the world's own values in place, so the next reading of the remote config shows
        // it. A "{backEnd}" in the value is stored as it is and replaced only on reading.
        remoteValues(world)[body.key] = body.value;
      },
    ),
    call(
      'POST /operator',
      ownProgram,
      { body: record({ userId: number, text }) },
      ({ body, world }) =>
        writeAsOperator(world, conversationOf(world, String(body.userId)), body.text),
    ),
    call('GET /messages', ownProgram, {}, ({ world }) => sentMessages(world)),
    call('GET /requests', ownProgram, {}, ({ world }) => receivedRequests(world)),
  ],
};
