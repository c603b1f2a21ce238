import { TextStyled } from '@/components/TextStyled';

export function MainScreenLoadingComponent({
  testID,
}: {
  canSale: boolean;
  isCourier: boolean;
  testID?: string;
}) {
  return <TextStyled testID={testID}>MainScreenLoadingComponent</TextStyled>;
}
