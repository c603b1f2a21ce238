import { TextStyled } from '@/components/TextStyled';

export function OutletComponent({ testID }: { testID?: string }) {
  return <TextStyled testID={testID}>OutletComponent</TextStyled>;
}
