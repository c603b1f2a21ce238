/*
 * Keeps the SIM cards of each world and answers the calls that look a card up, check how many a
 * client may have, and sell stock cards. Whether a card is sold is told by soldTo alone: sellCard
 * sets it, and the lookup and the limit read it. A sale goes from the call through sellStockCard,
 * which compares the number, to sellCard, which checks the card and marks it, and then into the
 * seller's history. The cards to try are described from a separate copy, in the state before any
 * sale.
 */
import { call } from '../core/call';
import { elevenDigits } from '../core/phones';
import { either, list, number, oneOf, record, text, textLike } from '../core/shapes';
import type { ToTry } from '../core/toTry';
import { memory, type World } from '../core/world';
import { done, refused } from './answers';
import { clientAddress, clientInfo, documentOf, icc, sale, stockCard } from './client';
import { signedIn } from './doors';
import { enterSale } from './salesHistory';

export interface SimCard {
  icc: string;
  puk: string;
  /** A card for a new number has none until it is sold. */
  msisdn?: string;
  trplName?: string;
  balance: number;
  /** 2 and 4 mark a card for a new number, null one that may be a business client's. */
  partyTypeId: number | null;
  simTypeId: 1 | 2;
  /**
   * A number here, whereas the shop's regions name the same branch as text, '501'.
   */
  branchId: number;
  /** The series and number of the document of the client who has the card. */
  soldTo?: string;
  /** The business client for whom the card is prepared. */
  preparedFor?: string;
  /** Why it can't be registered, which comes out only after the client has signed. */
  defect?: string;
}

/**
 * Spread first into a card, so its own members win, as with the balance of 550 further down.
 */
const stock = { trplName: 'Свой круг', balance: 300, partyTypeId: 1, simTypeId: 1 } as const;
/**
 * Has neither a number nor a tariff name.
 */
const forNewNumber = { balance: 300, partyTypeId: 2, simTypeId: 1 } as const;

/** A card is sold once, so there is a box of further ones. */
const boxOfCards = () =>
  Array.from({ length: 12 }, (_, place) => ({
    ...stock,
    icc: `89701580000000000${101 + place}`,
    puk: `10000${101 + place}`,
    msisdn: `79582000${101 + place}`,
    branchId: 501,
  }));

/**
 * One row stands for the whole box, so its text has to be kept in step with boxOfCards by hand.
 * The phone number is written without the leading 7.
 */
export const boxToTry: [string, string] = [
  '89701580000000000101',
  'the first of twelve stock cards, …101 to …112; its number is 9582000101, its PUK 10000101, and the others’ end as their ICC does',
];

/**
 * Makes new objects on each call, because a sale writes into the card; a shared list would carry
 * sales from one world to another. ICCs and numbers must not repeat, neither here nor in the box
 * from …101 to …112, as a lookup takes the first match.
 */
const singleCards = (): SimCard[] => [
  {
    ...stock,
    icc: '89701580000000000013',
    puk: '10000001',
    msisdn: '79582000001',
    branchId: 501,
  },
  {
    ...stock,
    icc: '89701580000000000021',
    puk: '10000002',
    msisdn: '79582000002',
    branchId: 501,
  },
  {
    ...stock,
    icc: '89701580000000000039',
    puk: '10000003',
    msisdn: '79582000003',
    branchId: 502,
    trplName: 'Больше интернета',
    balance: 550,
  },
  {
    ...stock,
    icc: '89701580000000000047',
    puk: '10000004',
    msisdn: '79582000004',
    branchId: 502,
    soldTo: '4509123456',
  },
  { ...forNewNumber, icc: '89701580000000000054', puk: '10000005', branchId: 501 },
  { ...forNewNumber, icc: '89701580000000000062', puk: '10000006', branchId: 501 },
  { ...forNewNumber, icc: '89701580000000000070', puk: '10000007', branchId: 502 },
  {
    ...stock,
    icc: '89701580000000000088',
    puk: '10000008',
    msisdn: '79582000008',
    branchId: 501,
    partyTypeId: null,
    preparedFor: 'ООО «Северный ветер»',
  },
  {
    ...stock,
    icc: '89701580000000000096',
    puk: '10000009',
    msisdn: '79582000009',
    branchId: 501,
    defect: 'SIM-карта заблокирована. Предложи клиенту другую',
  },
  {
    ...stock,
    icc: '89701580000000000203',
    puk: '10000010',
    msisdn: '79582000010',
    branchId: 501,
    partyTypeId: null,
    preparedFor: 'ООО «Северный ветер»',
  },
];

function aboutCard({ msisdn, puk, soldTo, defect }: SimCard) {
  // Has to come first: the last line cuts up the number, and a card for a new number has none.
  if (!msisdn) return 'a card for a new number';
  if (soldTo) return 'is sold already';
  if (defect) return 'fails after the client has signed';
  // Drops the leading 7, so 79582000001 is shown as 9582000001.
  return `a stock card; its number is ${msisdn.slice(1)}, its PUK ${puk}`;
}

/**
 * Built once, when the module loads, so a card sold later is still described as it was at the
 * start. Cards prepared for a business client are left out.
 */
export const cardsToTry: ToTry = {
  title: 'SIM cards',
  how: 'Press "Продать SIM-карту" and show the camera a barcode or QR code of an ICC, or press "Ввести вручную", then "ICC", and type it. A card is sold once, and then stands in the seller’s history.',
  things: [
    ...singleCards()
      .filter(({ preparedFor }) => !preparedFor)
      .map((card): [string, string] => [card.icc, aboutCard(card)]),
    boxToTry,
  ],
};

const MOST_CARDS_A_CLIENT = 20;

const simCards = memory((): SimCard[] => [...singleCards(), ...boxOfCards()]);

/**
 * Hands out the card itself, not a copy, so what a caller changes in it stays changed in this
 * world.
 */
export const cardByIcc = (world: World, wanted: string) =>
  simCards(world).find((card) => card.icc === wanted);

/**
 * A card for a new number can't be found this way until it has got one.
 */
export const cardByNumber = (world: World, msisdn: string) =>
  simCards(world).find((card) => card.msisdn === msisdn);

/** Gives the card to the client, or tells why it can't. */
export function sellCard(card: SimCard | undefined, document: string) {
  // The result is the reason of a failure, and undefined stands for success, so callers test
  // whether they got a text.
  if (!card) return 'SIM-карта не найдена';
  if (card.soldTo) return 'SIM-карта уже продана';
  if (card.defect) return card.defect;
  // Follows all the checks, so a failed sale changes nothing. From here on the card counts towards
  // the limit of this document.
  card.soldTo = document;
}

/** As `sellCard`, for a card that is sold with the number that it has. */
export function sellStockCard(
  world: World,
  { ICC, msisdn }: { ICC: string; msisdn: string },
  document: string,
) {
  const card = cardByIcc(world, ICC);
  // A wrong number is reported before anything else about the card, even if it is sold already. An
  // unknown ICC passes on to sellCard, which has the answer for it. A card for a new number always
  // fails here, since it has no number to match.
  if (card && card.msisdn !== msisdn) return 'Номер не принадлежит этой SIM-карте';
  return sellCard(card, document);
}

/**
 * A card can be named by its ICC, by number and PUK together, or by PUK and ICC. The member names
 * have to be those of SimCard, because they are compared by name.
 */
const identification = either(
  record({ icc }),
  either(
    record({ msisdn: elevenDigits, puk: textLike(/^\d{8}$/, 'a PUK of 8 digits') }),
    record({ puk: textLike(/^\d{8}$/, 'a PUK of 8 digits'), icc }),
  ),
);

/** Every member that was given has to be the card's. */
const fits = (card: SimCard, given: Record<string, string>) =>
  Object.entries(given).every(([name, value]) => card[name as keyof SimCard] === value);

export const simCardCalls = [
  call(
    'POST /simcard/api/v1/SimCard/availability',
    signedIn,
    { body: identification },
    ({ body, world }) => {
      // A right number with a wrong PUK finds nothing and gets the same answer as a card that
      // doesn't exist.
      const found = simCards(world).find((card) => fits(card, body));
      if (!found) throw refused({ resultInfo: 'SIM-карта не найдена' });
      // Takes out what the answer must not show. The defect in particular goes unmentioned here
      // and comes up only when the card is sold.
      const { puk, soldTo, preparedFor, defect, ...card } = found;
      if (soldTo) throw refused({ resultInfo: 'SIM-карта уже продана' });
      return card;
    },
  ),

  call(
    'POST /simcard/secured/simcard/saleAvailable/check',
    signedIn,
    { body: record({ name: text, surname: text, documentNumber: text, simCardCount: number }) },
    ({ body, world }) => {
      // Counts the cards sold to this document, so the number has to be written just as documentOf
      // writes it at a sale. With 19 cards, one more passes and two more are refused.
      const owned = simCards(world).filter(({ soldTo }) => soldTo === body.documentNumber).length;
      if (owned + body.simCardCount > MOST_CARDS_A_CLIENT) {
        const resultInfo = `На клиента можно оформить не больше ${MOST_CARDS_A_CLIENT} SIM-карт`;
        throw refused({ resultInfo });
      }
      return done();
    },
  ),

  call(
    'POST /simcard/secured/simcard/clients/',
    signedIn,
    {
      body: record({
        ...sale,
        clientInfo: record(clientInfo),
        clientAddress: record(clientAddress),
        subscriberInfo: list(stockCard),
        isConfirmData: oneOf(false),
      }),
    },
    ({ body, caller, world }) => {
      const document = documentOf(body.clientIdentityCard);
      // Sells the cards one after another while it gathers the failures. Nothing is undone: cards
      // that went through stay sold even if a later one fails. A card listed twice is sold at its
      // first place and fails at the second.
      const failures = body.subscriberInfo.flatMap((card) => {
        const fault = sellStockCard(world, card, document);
        if (fault) return [{ msisdn: card.msisdn, fault }];
        // Reached only by a card that was sold, so the history holds no failed sales.
        enterSale(world, caller.seller, card.msisdn, cardByIcc(world, card.ICC)?.trplName);
        return [];
      });
      if (failures.length === 0) return done();
      // Some cards were sold, so the answer is OK and names the numbers that failed. If the first
      // of two was sold before, that is '79582000001'.
      if (failures.length < body.subscriberInfo.length) {
        return done({ errorResultNumbers: failures.map(({ msisdn }) => msisdn).join(',') });
      }
      // Not one card was sold. Each failure is given as number and reason, such as '79582000002:
      // Номер не принадлежит этой SIM-карте', and the list begins on a new line of the message.
      const reasons = failures.map(({ msisdn, fault }) => `${msisdn}: ${fault}`).join(', ');
      return {
        resultType: 'ERROR',
        resultInfo: `SIM-карты не зарегистрированы:\n${reasons}`,
      };
    },
  ),
];
