import { TextStyled } from '@/components/TextStyled';

export function AuthorityError({ testID }: { testID?: string }) {
  return <TextStyled testID={testID}>AuthorityError</TextStyled>;
}
