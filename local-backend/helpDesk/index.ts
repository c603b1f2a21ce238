/*
 * Answers the chat's calls from memory. A session is started first, for a seller with signed
 * fields or for a stranger with a UUID, and its id then has to come in the Chat-Session header of
 * the calls that read or write the conversation. Each message or file from the visitor is stored
 * and answered at once by a program. The news service serves only what lies beyond the number of
 * messages the caller already knows.
 */
import { randomUUID } from 'node:crypto';
import { call } from '../core/call';
import { expectHeader } from '../core/headers';
import type { Service } from '../core/service';
import {
  anything,
  either,
  oneOf,
  record,
  type Shape,
  text,
  textLike,
  WrongRequest,
} from '../core/shapes';
import { memory, type World } from '../core/world';
import { plain } from '../seller/doors';
import { file } from '../seller/fileStore';
import {
  type Conversation,
  conversationOf,
  signatureOf,
  write,
  writeAsOperator,
} from './conversations';

const ADDRESS = '/help-desk';
const LARGEST_FILE = 10 * 1024 * 1024;

/**
 * A session points to the conversation object itself, so several sessions of one visitor share
 * their messages and the unread count.
 */
const sessions = memory(() => new Map<string, Conversation>());
const files = memory(() => new Map<string, File>());

/**
 * Used as the door of a call: what it returns reaches the handler as caller, which is why handlers
 * work on the conversation without looking it up.
 */
function inSession(headers: Headers, world: World) {
  plain(headers);
  const conversation = sessions(world).get(expectHeader(headers, 'Chat-Session', /./));
  if (!conversation) throw new WrongRequest('Chat-Session: there is no such session', 401);
  return conversation;
}

/**
 * Wraps a door with a check of the content type, made before the door's own checks. Only the
 * beginning is compared, so "application/json; charset=utf-8" passes. The upload of files goes
 * without it, as its body is a form.
 */
const json =
  <Caller>(door: (headers: Headers, world: World) => Caller) =>
  (headers: Headers, world: World) => {
    expectHeader(headers, 'Content-Type', /^application\/json/);
    return door(headers, world);
  };

/**
 * The value is a text that itself contains JSON. A value that is no text fails inside the same try
 * and gets the same message.
 */
const jsonText: Shape<unknown> = (value, place) => {
  try {
    return JSON.parse(text(value, place));
  } catch {
    throw new WrongRequest(`${place}: a JSON text is expected`);
  }
};

const everyStart = {
  location: oneOf('dolvenik'),
  appVersion: textLike(/^Dolvenik-\d+\.\d+\.\d+-(release|dev)$/, 'name, version and kind of build'),
};

/**
 * The body must fit one of two shapes, and the handler tells them apart by the presence of
 * stranger.
 */
const start = either(
  record({ ...everyStart, userFields: jsonText }),
  record({ ...everyStart, stranger: textLike(/^[0-9a-f-]{36}$/, 'a UUID') }),
);

/**
 * The signature covers the fields as a whole, so other fields than id are let through the shape
 * but still count: changing any of them after signing ends in 403. The fields are serialised again
 * for the check, so they must arrive in the order in which they were signed.
 */
function signedVisitorId(world: World, userFields: unknown) {
  const { fields, hash } = record({ fields: anything, hash: text })(userFields, 'body.userFields');
  const { id } = record({ id: text }, { others: true })(fields, 'body.userFields.fields');
  if (hash === signatureOf(world, Object(fields))) return id;
  throw new WrongRequest('body.userFields: the signature is not that of these fields', 403);
}

function answerVisitor(world: World, conversation: Conversation, received: string) {
  // The notice is written once in a conversation, not once in a session: a visitor who returns
  // with a new session does not get it again. After a first message the order is VISITOR, INFO,
  // OPERATOR.
  if (!conversation.messages.some(({ type }) => type === 'INFO')) {
    const notice = 'Это локальная служба поддержки: отвечает программа, а не человек';
    write(world, conversation, { type: 'INFO', text: notice });
  }
  writeAsOperator(world, conversation, `Получили ${received}.`);
}

/**
 * Digits only, so a negative number cannot reach slice, where it would count from the end. For the
 * same reason GET /messages keeps its start at 0 or above: with 10 messages and a limit of 12 the
 * start would be -2, and only the last two would be returned.
 */
const count = textLike(/^\d+$/, 'a count');
const refusal = (_status: number, reason: string) => ({ message: reason });

/** Plays the vendor's chat service. */
export const helpDesk: Service = {
  addresses: [ADDRESS],
  refusal,
  calls: [
    call('POST /sessions', json(plain), { body: start }, ({ body, world }) => {
      const visitorId =
        'stranger' in body ? body.stranger : signedVisitorId(world, body.userFields);
      const conversation = conversationOf(world, visitorId);
      const id = randomUUID();
      sessions(world).set(id, conversation);
      // The number of messages so far is also the index at which the news call goes on: with
      // known=4 it returns the fifth message and those after it.
      return { id, known: conversation.messages.length };
    }),
    call('GET /messages', inSession, { query: record({ limit: count }) }, ({ caller, query }) => ({
      messages: caller.messages.slice(Math.max(caller.messages.length - Number(query.limit), 0)),
    })),
    call(
      'POST /messages',
      json(inSession),
      { body: record({ id: text, text: textLike(/\S/, 'some words') }) },
      ({ caller, body, world }) => {
        // The visitor's message goes in before the answer, since the order of the array is the
        // order of the conversation.
        write(world, caller, { ...body, type: 'VISITOR' });
        answerVisitor(world, caller, `сообщение, знаков: ${body.text.length}`);
      },
    ),
    call(
      'POST /files',
      inSession,
      { form: record({ id: text, name: text, file }) },
      ({ caller, body, world, origin }) => {
        const { type, size } = body.file;
        // An empty file and one above 10485760 bytes are both refused with 413, before anything is
        // stored.
        if (size === 0 || size > LARGEST_FILE) {
          throw new WrongRequest('body.file: from 1 byte to 10 megabytes are taken', 413);
        }
        // The file gets an address of its own, apart from the id that the visitor chose for the
        // message.
        const address = randomUUID();
        files(world).set(address, body.file);
        write(world, caller, {
          id: body.id,
          type: 'FILE_FROM_VISITOR',
          text: body.name,
          contentType: type,
          url: `${origin}${ADDRESS}/files/${address}`,
        });
        answerVisitor(world, caller, `файл, байт: ${size}`);
      },
    ),
    call('GET /files/:id', plain, {}, async ({ path, world }) => {
      const found = files(world).get(path.id);
      if (!found) throw new WrongRequest('path: there is no such file', 404);
      // Opened as a page, a visitor's file would run under the app's own origin.
      const headers = { 'content-type': found.type, 'content-disposition': 'attachment' };
      return new Response(await found.arrayBuffer(), { headers });
    }),
    call('GET /unread', inSession, {}, ({ caller }) => caller.unread),
    call('POST /read', inSession, {}, ({ caller }) => {
      caller.unread = 0;
    }),
  ],
};

/** Asked every second, which would drown all other calls on the console. It stands before the rest. */
export const helpDeskNews: Service = {
  addresses: [`${ADDRESS}/news`],
  isHidden: true,
  refusal,
  calls: [
    call('GET /', inSession, { query: record({ known: count }) }, ({ caller, query }) => ({
      messages: caller.messages.slice(Number(query.known)),
    })),
  ],
};
