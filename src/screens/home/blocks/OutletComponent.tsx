import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { OutletIconSvg } from '@/components/pictures/drawings';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';

/** A message that comes while the home is seen waits: it would push the tiles away under the finger. */
function useSteadyMessage(message: string) {
  const isSeen = useIsFocused();
  const [shown, setShown] = useState(message);
  const isInTheWay = isSeen && message !== '';
  if (shown !== message && !isInTheWay) setShown(message);
  return shown;
}

interface OutletComponentProps {
  /** What an employee of the operator is told of the discount here. */
  discountMessage: string;
  testID?: string;
}

/** Where the seller works now, and the way to change it. */
export function OutletComponent({ discountMessage, testID }: OutletComponentProps) {
  const navigation = useSellerNavigation();
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  // The home asks for the active outlet as soon as it opens.
  const isLoading = useAppSelector(({ user }) => !user.outletChecked);
  const message = useSteadyMessage(discountMessage);
  const canChange = Boolean(outletCode) && !isLoading;

  return (
    <View style={styles.block}>
      <Pressable
        accessibilityRole="button"
        aria-disabled={!canChange}
        disabled={!canChange}
        onPress={() => outletCode && navigation.navigate('ChangeOutletScreen', { outletCode })}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        testID={testID}
      >
        <OutletIconSvg size={24} />
        <View style={styles.texts}>
          <View style={styles.title}>
            <TextStyled style={styles.outlet} testID={testId(testID, 'Outlet')}>
              {`Торговая точка ${outletCode ?? ''}`}
            </TextStyled>
            <Loader showLoader={isLoading} size="small" />
          </View>
          <TextStyled style={!outletCode && styles.unknown}>Изменить</TextStyled>
        </View>
        <Image source={icons.ChevronRightBlackIcon} />
      </Pressable>
      {message !== '' && (
        <TextStyled style={styles.discount} testID={testId(testID, 'Discount')}>
          {message}
        </TextStyled>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 20 },
  outlet: { flexShrink: 1, fontFamily: fonts.KumraTextSansWebSHORTbold },
  unknown: { color: colors.gray },
  discount: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 10,
    backgroundColor: colors.lightGray4,
    overflow: 'hidden',
  },
});
