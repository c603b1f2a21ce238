/*
 * Shows one fixed text; the test id is its only input.
 */
import { TextStyled } from '@/components/TextStyled';

export function SoftUpdate({ testID }: { testID?: string }) {
  return <TextStyled testID={testID}>SoftUpdate</TextStyled>;
}
