/*
 * Asks one question about the client's home internet and collects the replies. The app fetches the
 * question and the possible answers by the questionnaire's id, then posts an offer whose
 * `customerResponse` is the id of one answer.
 */
import { call } from '../core/call';
import { number, optional, record, text, textLike, WrongRequest } from '../core/shapes';
import { memory } from '../core/world';
import { done, refused } from './answers';
import { signedIn } from './doors';

const QUESTION = 'Какой домашний интернет у клиента сейчас?';

/**
 * The ids come back in `customerResponse`, so the texts can be reworded freely but an id can't be
 * changed alone.
 */
const ANSWERS = [
  { id: 1, text: 'Vesmar' },
  { id: 2, text: 'Другой провайдер' },
  { id: 3, text: 'Пропустил' },
  { id: 4, text: 'Домашнего интернета нет' },
];

/**
 * The field may be missing, but if it is sent it needs at least one character; the fields of type
 * `text` are required instead.
 */
const filled = optional(textLike(/./, 'a text that is not empty'));

const offer = record({
  sellerLogin: text,
  outletCode: text,
  customerResponse: number,
  region: text,
  city: text,
  street: text,
  house: text,
  building: filled,
  flat: filled,
  frame: filled,
  zipCode: filled,
  firstName: text,
  lastName: text,
  msisdn: textLike(/^(7\d{10})?$/, 'a number of 11 digits, or the empty text'),
});

const offers = memory(() => [] as ReturnType<typeof offer>[]);

/**
 * The id stays text, so '1' is the only one known and '01' ends in a 404.
 */
function expectKnown(id: string) {
  if (id !== '1') throw refused({ resultInfo: 'Опрос не найден' }, 404);
}

/** The home-internet question after a sale. */
export const questionnaireCalls = [
  call(
    'GET /broadbandoffers/api/v1/BroadbandQuestionnaire/:id',
    signedIn,
    { query: record({ salesChannelId: textLike(/^\d+$/, 'the number of a sales channel') }) },
    ({ path }) => {
      expectKnown(path.id);
      return { questionText: QUESTION };
    },
  ),
  call(
    'GET /broadbandoffers/api/v1/BroadbandQuestionnaire/:id/responses',
    signedIn,
    {},
    ({ path }) => {
      expectKnown(path.id);
      return ANSWERS;
    },
  ),
  call(
    'POST /broadbandoffers/api/v1/BroadbandOffers',
    signedIn,
    { body: offer },
    ({ body, world }) => {
      // The shape accepts any number, so the range is tested here: 4 is stored, 5 is reported as a
      // malformed request before anything is kept.
      if (!ANSWERS.some(({ id }) => id === body.customerResponse)) {
        throw new WrongRequest('body.customerResponse: there is no such answer');
      }
      offers(world).push(body);
      return done();
    },
  ),
];
