/*
 * Lists the cards handed over in the route's parameters, one block of facts for each, and changes
 * nothing. Blocks are numbered from 1 in the order given, with a line before each one but the
 * first.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { indexKey } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { shownNumber } from '@/components/text/textFormatters';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { SimSummaryType } from '../model/simVocabulary';
import { Fact } from '../shared/Fact';

/** The cards that the client is about to sign for. */
export function SimCardSummary() {
  // The list is what the opener passed; it is not read from the sale here. A card without an ICC
  // loses that row, but a missing price is shown as 0. The same `price` is labelled as a balance
  // for a templated card and as a cost for others, so a templated card with a price of 300 reads
  // "Баланс", 300 ₽.
  const { simCards } = useSellerParams<'SimCardSummary'>();
  return (
    <ScreenWrapper
      centeredMainTitle={false}
      headerTitle="SIM для продажи"
      isShowRightButton={false}
      mainTitle="Данные SIM"
      testID="SimCardSummary"
    >
      <ScrollView contentContainerStyle={styles.list} showsVerticalScrollIndicator={false}>
        {simCards.map(({ type, msisdn, icc, tariff, price }, index) => (
          <Fragment key={indexKey(index)}>
            {index > 0 && <SeparatorLine />}
            <TextStyled accessibilityRole="header" style={styles.title} title>
              {`SIM-карта ${index + 1}`}
            </TextStyled>
            <Fact label="Номер" value={shownNumber(msisdn)} />
            {icc ? <Fact label="ICC" value={icc} /> : null}
            <Fact label="Тариф" value={tariff} />
            <Fact
              label={type === SimSummaryType.Templated ? 'Баланс' : 'Стоимость'}
              value={`${price || 0}  ₽`}
            />
          </Fragment>
        ))}
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16, padding: HORIZONTAL_PAGE_PADDING },
  title: { fontSize: 16 },
});
