import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { MainScreenButton } from '@/components/buttons/MainScreenButton';
import { NetWorkSvg } from '@/components/pictures/drawings';

interface InternetButtonComponentProps {
  /** Where the tile stands: at home, or at the end of a sale or of a number transfer. */
  referer: 'MainScreen' | 'Sell' | 'MNP';
  testID?: string;
}

/** Leads to the orders of home internet. */
export function InternetButtonComponent({ referer, testID }: InternetButtonComponentProps) {
  const navigation = useSellerNavigation();
  const open = () => {
    if (referer !== 'Sell') return navigation.navigate('InternetChooseScreen');
    // The sale is over: the way back from the order is the home screen.
    const order = { name: 'Pelorin', params: { screen: 'PelorinAddress' } } as const;
    navigation.reset({ index: 1, routes: [{ name: 'MainScreen' }, order] });
  };
  return (
    <MainScreenButton
      icon={<NetWorkSvg />}
      onPress={open}
      testID={testID}
      title="Домашний интернет для абонентов Kumra"
    />
  );
}
