import { TextStyled } from '@/components/TextStyled';

export function RemoteConfigInfoBlocks({ testID }: { testID?: string }) {
  return <TextStyled testID={testID}>RemoteConfigInfoBlocks</TextStyled>;
}
