/*
 * Checks how an answer to a sale's address check becomes a state, a text and a verdict, and how a
 * registration address becomes the query.
 */
import {
  getSaleCheckParams,
  isPelorinCheckSuccess,
  prepareSimCheckResult,
  processCheckReponse,
} from './saleCheck';

/**
 * Builds the envelope of the services; without arguments it is a success that has no data.
 */
const answered = (Data?: object, IsSuccess = true, MessageText?: string) => ({
  IsSuccess,
  Data,
  MessageText,
});

// Columns are the body, the expected type, the text and the verdict. The third row is unsuccessful
// yet passes, because its data has status 2.
test.each([
  [
    answered({ StatusId: '1', Technology: 'FTTB', MaxSpeed: 500 }),
    1,
    /Kumra: FTTB 500 мбит\/с$/,
    true,
  ],
  [answered({ StatusId: 1, Technology: 'FTTB' }), 1, /Kumra: FTTB$/, true],
  [answered({ StatusId: 2, StatusName: 'Нужен осмотр' }, false), 2, /^Нужен осмотр$/, true],
  [answered({ StatusId: '0' }), 0, /:\nВозможность подключения отсутствует$/, false],
  [answered(undefined, false, 'Дом не найден'), 0, /абонента:\nДом не найден$/, false],
  [undefined, 0, /^Произошла ошибка проверки адреса/, false],
])('the answer %j', (body, type, text, isSuccess) => {
  const state = processCheckReponse(body);
  expect(prepareSimCheckResult(state)).toEqual({ type, text: expect.stringMatching(text) });
  expect(isPelorinCheckSuccess(state)).toBe(isSuccess);
});

test('a block is part of the house, and a missing flat is "0"', () => {
  const data = { house: '5', block_type: 'к', block: '2', flat: null };
  expect(getSaleCheckParams({ data }, 'seller')).toMatchObject({
    House: '5 к 2',
    Block: '2',
    Flat: '0',
  });
});
