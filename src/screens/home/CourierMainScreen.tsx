/*
 * Stacks the outlet, the button that begins a hand-out and the figures of handled orders, and
 * leaves data and navigation to these blocks.
 */
import { StyleSheet, View } from 'react-native';
import { testId } from '@/components/testId';
import { OrdersStatistic } from '@/screens/eshop-orders/shared/OrdersStatistic';
import { InternetOrdersButton } from './blocks/InternetOrdersButton';
import { OutletComponent } from './blocks/OutletComponent';

interface CourierMainScreenProps {
  /**
   * Must be passed even when there is no message, as undefined; it goes on to the outlet block
   * unchanged.
   */
  discountMessage: string | undefined;
  /**
   * Prefix from which the ids of the three blocks are built.
   */
  testID?: string;
}

/** The home of couriers, who bring web-shop orders and do nothing else. */
export const CourierMainScreen = ({ discountMessage, testID }: CourierMainScreenProps) => (
  <>
    <OutletComponent discountMessage={discountMessage} testID={testId(testID, 'OutletComponent')} />
    <View style={styles.row}>
      <InternetOrdersButton show testID={testId(testID, 'InternetOrdersButton')} />
    </View>
    <OrdersStatistic testID={testId(testID, 'OrdersStatistic')} />
  </>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
