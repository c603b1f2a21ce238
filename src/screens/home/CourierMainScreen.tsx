import { TextStyled } from '@/components/TextStyled';

export function CourierMainScreen({ testID }: { testID?: string }) {
  return <TextStyled testID={testID}>CourierMainScreen</TextStyled>;
}
