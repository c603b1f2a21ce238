/*
 * Shows the cards of the order in one scrolling column, with the caller's children under them.
 * Edits go to other screens with the card's place as `simIndex`, while a deletion changes the sale
 * at once. Two things move the scroll: a growing number of cards takes it to the end, and a
 * refused number takes it to its card. Both depend on refs that are filled in once the views are
 * mounted.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { DoubleTapGuard } from '@/components/buttons/DoubleTapGuard';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { useSale } from '../model/sellSimClientDataContext';
import type { SimOrderCardData } from './orderCards';
import { SimCard } from './SimCard';

interface OrderListProps {
  /**
   * Each `sim` has to be the very object that the sale holds, as a deletion compares by identity
   * and would leave a copy in place. Its `icc`, or else its `msisdn`, is the key of the card in
   * the list.
   */
  cards: SimOrderCardData[];
  mainClientName?: string;
  /** Under the last card. */
  children: ReactNode;
  testID: string;
}

/**
 * Both the padding above the first card and the gap left above a card that is scrolled to.
 */
const SPACE = 8;

/** The order's cards; the newest one comes into sight, and so does one whose number was refused. */
export function OrderList({ cards, mainClientName, children, testID }: OrderListProps) {
  const navigation = useSellerNavigation();
  const sale = useSale();
  const list = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  // Only the card at `refusedPlace` gets this ref, so it follows the refusal from card to card.
  const refusedCard = useRef<View>(null);
  // Starts at 1, so an order that opens with one card stays at the top, while one that opens with
  // two scrolls to the second.
  const shownCount = useRef(1);
  // The first refused card, or -1 when there is none. With cards 1 and 2 refused this is 1, and it
  // becomes 2 once card 1 has another number.
  const refusedPlace = cards.findIndex(({ sim }) => sim.numberNotAvailable);

  // Runs when the place changes, not at each render, so the seller can scroll away from a refused
  // card. The position is measured against the content, not the window: a card 300 down the
  // content is scrolled to 292, wherever the list stands now.
  useEffect(() => {
    if (refusedPlace < 0 || !content.current) return;
    refusedCard.current?.measureLayout(content.current, (_left, top) =>
      list.current?.scrollTo({ y: top - SPACE }),
    );
  }, [refusedPlace]);

  // The size also changes when a card merely gets taller or the children change, so the count of
  // cards decides whether to scroll.
  const followNewCard = (_width: number, height: number) => {
    // A browser gives a covered screen no size, and then nothing to scroll.
    if (height === 0) return;
    if (cards.length > shownCount.current) list.current?.scrollToEnd();
    // Has to follow deletions too: from 3 cards to 2 and back to 3, the last step scrolls only
    // because 2 was noted.
    shownCount.current = cards.length;
  };

  // Does nothing for a card without a tariff, since the installment screen is given the tariff's
  // id, name and price.
  const editInstallment = (simIndex: number, { sim, tariff }: SimOrderCardData) =>
    tariff &&
    navigation.navigate('SimIntallmentScreen', {
      simIndex,
      simBalance: sim.balance,
      installmentSet: sim.installmentPlan !== undefined,
      tariffData: { id: tariff.billingId, name: tariff.name, price: tariff.abonentFee },
    });

  return (
    <>
      <ScrollView onContentSizeChange={followNewCard} ref={list}>
        <View ref={content} style={styles.list}>
          {cards.map((card, simIndex) => (
            <View
              key={card.sim.icc ?? card.sim.msisdn}
              ref={simIndex === refusedPlace ? refusedCard : undefined}
            >
              <SimCard
                card={card}
                mainClientName={mainClientName}
                onDeletePress={() => sale.setSims((sims) => sims.filter((sim) => sim !== card.sim))}
                onEditInstallmentPress={() => editInstallment(simIndex, card)}
                onEditNumberPress={() => navigation.navigate('SimPhoneNumbers', { simIndex })}
                onEditServicesPress={() =>
                  navigation.navigate('SimServicesScreen', {
                    simIndex,
                    tariffId: card.sim.tariffId,
                  })
                }
                onEditTariffPress={() => navigation.navigate('SimTariffs', { simIndex })}
                place={simIndex}
                testID={testId(testID, `SimCard${simIndex}`)}
              />
            </View>
          ))}
          {children}
        </View>
      </ScrollView>
      {/* The next card moves under the finger that has removed one. */}
      <DoubleTapGuard key={cards.length} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16, paddingVertical: SPACE, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
