/*
 * Draws grey bars in the places where the blocks of the home screen will appear, with one shimmer
 * over the whole page. Couriers and sellers get different sets of bars, matching their two pages.
 * Where the height depends on text, the real notice is laid out invisibly inside a bar, and
 * elsewhere a fixed height from the styles is used.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/app/config/colors';
import { useAppSelector } from '@/app/store/store';
import { Shimmer } from '@/components/progress/Shimmer';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { isDatabaseOffered } from '@/screens/sale/shared/recognition';
import { RemoteConfigInfoBlocks } from './RemoteConfigInfoBlocks';
import { DownloadNotice, NoSaleNotice } from './SaleNotices';

interface MainScreenLoadingComponentProps {
  /**
   * The last known value, which decides whether room is kept for the notice that nothing can be
   * sold.
   */
  canSale: boolean;
  isCourier: boolean;
  testID?: string;
}

/** Holds the place of all that the home screen will show, so that nothing moves when it comes. */
export const MainScreenLoadingComponent = ({
  canSale,
  isCourier,
  testID,
}: MainScreenLoadingComponentProps) => (
  <View style={styles.page} testID={testID}>
    {isCourier ? <CourierPlaces /> : <SellerPlaces canSale={canSale} testID={testID} />}
    <Shimmer />
  </View>
);

/**
 * Three bars for the courier's page: the outlet, one tile across the full width, and the orders
 * further down.
 */
const CourierPlaces = () => (
  <>
    <Bar look={styles.outlet} />
    <Bar look={styles.tile} />
    <Bar look={styles.orders} />
  </>
);

/**
 * Follows the order of SellerLayout from top to bottom, and has to be changed along with it.
 */
function SellerPlaces({ canSale, testID }: { canSale: boolean; testID?: string }) {
  // The same selector as in SellerLayout, so the space is kept exactly when the notice will be
  // there.
  const isDownloadOffered = useAppSelector(isDatabaseOffered);
  return (
    <>
      {isDownloadOffered && (
        <Bar>
          <DownloadNotice visible />
        </Bar>
      )}
      {/* They are known already, so they need no placeholder. */}
      <RemoteConfigInfoBlocks testID={testId(testID, 'RemoteConfigInfoBlocks')} />
      <Bar look={styles.outlet} />
      <TextStyled accessibilityRole="header" style={styles.title} title>
        Обслуживание клиентов
      </TextStyled>
      {!canSale && (
        <Bar>
          <NoSaleNotice visible />
        </Bar>
      )}
      {['sale', 'transfer and orders'].map((row) => (
        <View key={row} style={styles.row}>
          <Bar look={styles.tile} />
          <Bar look={styles.tile} />
        </View>
      ))}
      <Bar look={styles.tile} />
      <View>
        <View style={styles.overview}>
          <TextStyled accessibilityRole="header" style={styles.title} title>
            Обзор
          </TextStyled>
          <Bar look={styles.month} />
        </View>
        <Bar look={styles.figures} />
      </View>
    </>
  );
}

/** A size of its own, or that of its contents, which are laid out unseen. */
const Bar = ({ look, children }: { look?: ViewStyle; children?: ReactNode }) => (
  <View aria-hidden style={[styles.bar, look]}>
    <View style={styles.unseen}>{children}</View>
  </View>
);

/**
 * The fixed heights must match the finished blocks. If a tile grew from 72 to 80, for example,
 * everything below it would drop by 8 when loading ends, and by 8 more for every further row of
 * tiles above.
 */
const styles = StyleSheet.create({
  page: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  bar: { borderRadius: 10, backgroundColor: colors.verySlightBlue },
  // The light passes beneath the words.
  title: { zIndex: 1 },
  unseen: { opacity: 0 },
  // From here on the sizes of what comes there.
  outlet: { height: 56 },
  tile: { flexGrow: 1, height: 72 },
  overview: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    marginBottom: 4,
  },
  month: { width: 150, height: 30, borderRadius: 0 },
  figures: { height: 168 },
  orders: { height: 88, marginTop: 48 },
});
