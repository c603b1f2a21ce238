import { TextStyled } from '@/components/TextStyled';

export function Statistic({ testID }: { onAllStatisticsButtonPress: () => void; testID?: string }) {
  return <TextStyled testID={testID}>Statistic</TextStyled>;
}
