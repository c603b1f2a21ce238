import { TextStyled } from '@/components/TextStyled';

export function InternetOrdersButton({ testID }: { show?: boolean; testID?: string }) {
  return <TextStyled testID={testID}>InternetOrdersButton</TextStyled>;
}
