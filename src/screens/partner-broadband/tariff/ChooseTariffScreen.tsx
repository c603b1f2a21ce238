/*
 * Lists the tariffs from the route parameters under a row of service chips and starts the order's
 * product from the one that is chosen. The filter lives in this screen alone, while the choice
 * goes into the shared order before the details screen opens. Rows are keyed by their place in the
 * unfiltered list, so filtering doesn't change a row's key.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme';
import { Chips } from '../frame/Chips';
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';
import { VsmStepFrame } from '../frame/VsmStepFrame';
import type { VsmTariff } from '../model/answers';
import { useVsmNavigation, useVsmParams } from '../routes';
import { useVsmContext } from '../VsmContext';
import { sendServiceMetrics } from './metrics';
import { TariffCard } from './TariffCard';
import { classesOf, withAnyClass, withTariff } from './tariffs';

const ID = 'ChooseTariffScreen';
const STEP = VsmAnalyticsSteps.Step2;

/** The partner's tariffs for the address, narrowed down by the services that the client wants. */
export function ChooseTariffScreen() {
  const { tariffs } = useVsmParams<'ChooseTariff'>();
  const navigation = useVsmNavigation();
  const { setVsmData } = useVsmContext();
  const classes = classesOf(tariffs);
  // Until a chip is changed nothing is filtered, and a tariff without classes is listed too.
  const [filter, setFilter] = useState<number[]>();
  // Without a filter the chips all read as selected, though the list is not yet filtered by them.
  const selection = filter ?? classes.map(({ svcClassId }) => svcClassId);

  // Works from `selection`, so the first tap starts from all classes. With classes 1 and 2,
  // tapping 2 leaves [1], and a tariff that has both classes stays listed.
  const toggle = (svcClassId: number) => {
    const others = selection.filter((id) => id !== svcClassId);
    // The last selected chip can't be switched off: with [1] selected, tapping 1 changes nothing
    // and sends no metric.
    if (others.length === 0) return;
    const wasOn = selection.includes(svcClassId);
    setFilter(wasOn ? others : [...others, svcClassId]);
    sendServiceMetrics(svcClassId, wasOn ? 'off' : 'on');
  };

  const choose = (tariff: VsmTariff) => {
    // Has to happen before the details are of use, since that screen reads the chosen options from
    // the order. Choosing a tariff again, even the same one, drops the options picked earlier.
    setVsmData((order) => withTariff(order, tariff));
    navigation.navigate('TariffDetails', { tariff });
    trackVsm(STEP, 'select_tariff');
  };

  return (
    <VsmStepFrame
      headerTitle="Выбор услуг"
      mainTitle="Выбери c клиентом подходящие услуги"
      step={STEP}
      testID={ID}
    >
      <View style={styles.classes}>
        <Chips
          chips={classes.map(({ svcClassId, svcClassType }) => ({
            title: svcClassType,
            selected: selection.includes(svcClassId),
            onPress: () => toggle(svcClassId),
          }))}
          testID={testId(ID, 'ServicesTypes')}
        />
      </View>
      <FlatList
        contentContainerStyle={styles.cards}
        data={filter ? withAnyClass(tariffs, filter) : tariffs}
        keyExtractor={(tariff) => String(tariffs.indexOf(tariff))}
        renderItem={({ item }) => (
          <TariffCard
            onChoose={() => choose(item)}
            tariff={item}
            testID={testId(ID, `TariffCard${item.tariffId}`)}
          />
        )}
      />
    </VsmStepFrame>
  );
}

const styles = StyleSheet.create({
  classes: { paddingTop: 4, paddingBottom: 12, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  cards: { gap: 12, paddingBottom: 16, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
