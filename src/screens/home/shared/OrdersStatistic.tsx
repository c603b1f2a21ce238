/*
 * Shows one fixed text and passes the test id on.
 */
import { TextStyled } from '@/components/TextStyled';

export function OrdersStatistic({ testID }: { testID?: string }) {
  return <TextStyled testID={testID}>OrdersStatistic</TextStyled>;
}
