/*
 * Renders one card of the order from data that is already worked out, and hands each press to the
 * list. Whether the card takes a new number decides which boxes can be edited; the optional parts,
 * from the ICC to the installment row, appear only when their data is there. The tariff and the
 * number share one kind of box, the sums another, and the services and installments a third.
 * Nothing is kept in state, so a change shows when the list passes a new `card`.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber } from '@/components/text/textFormatters';
import { style } from '@/components/theme/style';
import { getSimType, SIM_INSTALL_PRICE } from '../model/simVocabulary';
import { AmountLine } from './AmountLine';
import { hasNewNumber } from './completeOrder';
import type { SimOrderCardData } from './orderCards';
import { ChoiceBox, OptionRow } from './SimCardParts';
import { saleLook } from './saleLook';

interface SimCardProps {
  /**
   * Without `servicesData` or `installmentsData` the row in question is left out. A `price` or
   * `balance` of 0 is still shown, because those two are compared with undefined.
   */
  card: SimOrderCardData;
  /** In the order, from 0. */
  place: number;
  /**
   * The row for it is left out when this is undefined or empty.
   */
  mainClientName?: string;
  /**
   * This and the four handlers below are gathered into `actions`. The tariff and number handlers
   * are passed on only while their box may be edited.
   */
  onDeletePress: () => void;
  onEditTariffPress: () => void;
  onEditNumberPress: () => void;
  onEditServicesPress: () => void;
  onEditInstallmentPress: () => void;
  /**
   * The ids of the parts are built from it, so it has to differ from card to card.
   */
  testID: string;
}

/** One card of the order, and the ways to all that can be chosen for it. */
export function SimCard({ card, place, mainClientName, testID, ...actions }: SimCardProps) {
  // `price` and `sim.balance` are separate lines and are not added up here. The hint under the
  // price names the connection fee as a part of it, so `price` has to come with that fee included.
  const { sim, price, servicesData, installmentsData } = card;
  // Only a card for a new number says that its tariff or number is not chosen, and only there can
  // they be changed. With `canPassSell` set the tariff is fixed as well, while the number stays
  // open to change.
  const isOpen = hasNewNumber(sim);
  return (
    <View
      accessibilityLabel={`SIM-карта ${place + 1}`}
      role="group"
      style={[saleLook.card, styles.card]}
      testID={testID}
    >
      <View style={styles.line}>
        <TextStyled style={style.container} title>
          {getSimType(sim.simTypeId)}
        </TextStyled>
        <Pressable
          accessibilityLabel="Удалить"
          accessibilityRole="button"
          onPress={actions.onDeletePress}
          style={styles.remove}
          testID={testId(testID, 'DeleteButton')}
        >
          <Image source={icons.RemoveIconGray} />
        </Pressable>
      </View>
      <ChoiceBox
        description={isOpen && !card.tariff ? 'Тариф не выбран' : card.tariffDescription}
        editLabel="Изменить тариф"
        error={card.tariffNotAvailable && 'Тариф недоступен, выбери другой (см. инструкцию)'}
        onEdit={isOpen && !sim.canPassSell ? actions.onEditTariffPress : undefined}
        testID={testId(testID, 'Tariff')}
        value={card.tariffName}
      />
      <ChoiceBox
        description={isOpen && !sim.msisdn ? 'Номер не выбран' : undefined}
        editLabel="Изменить номер"
        error={sim.numberNotAvailable && 'Номер недоступен, выбери другой'}
        onEdit={isOpen ? actions.onEditNumberPress : undefined}
        testID={testId(testID, 'Number')}
        value={sim.msisdn && formatToPhoneNumber(sim.msisdn)}
      />
      {sim.icc ? <TextStyled style={saleLook.hint}>{`ICC ${sim.icc}`}</TextStyled> : null}
      {price !== undefined && (
        <AmountLine
          amount={price}
          hint={`включая плату за подключение - ${SIM_INSTALL_PRICE} ₽`}
          title="SIM-карта с тарифом"
        />
      )}
      {sim.balance !== undefined && <AmountLine amount={sim.balance} title="Баланс" />}
      {mainClientName ? (
        <View style={styles.line}>
          <TextStyled>ГК ЛС</TextStyled>
          <TextStyled style={[style.textTitle, styles.client]}>{mainClientName}</TextStyled>
        </View>
      ) : null}
      {(servicesData || installmentsData) && (
        <View style={styles.options}>
          {servicesData && (
            <OptionRow
              {...servicesData}
              onPress={actions.onEditServicesPress}
              testID={testId(testID, 'Services')}
              title="Дополнительные услуги"
            />
          )}
          {installmentsData && (
            <OptionRow
              {...installmentsData}
              onPress={actions.onEditInstallmentPress}
              testID={testId(testID, 'Installment')}
              title="Рассрочка"
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The -10 margin of `remove` offsets its padding of 10: the area to press grows by 10 on each
 * side, and the icon stays where it would be without either. In `options` the -10 takes back the
 * bottom padding of the last `OptionRow`, so the card doesn't end in a double gap. A change of one
 * number needs the same change in its partner.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  remove: { margin: -10, padding: 10 },
  client: { flex: 1, textAlign: 'right' },
  options: { marginBottom: -10 },
});
