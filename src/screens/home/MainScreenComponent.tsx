/*
 * Draws the home screen in one of three forms: placeholders while loading, the courier's page, or
 * the seller's tiles. MainScreenComponent chooses the form and owns the header, the popups and the
 * download of the recognition database. SellerLayout gets its rights and handlers as props and
 * decides for each tile whether it is hidden or merely disabled. Test ids are built from one
 * prefix, so renaming that changes them all.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/app/store/store';
import { MainScreenButton } from '@/components/buttons/MainScreenButton';
import { PhonCallButtonComponent } from '@/components/buttons/PhonCallButtonComponent';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { ProfileButtonComponent } from '@/components/photo/ProfileButtonComponent';
import { MnpSimIconSvg, SimSvg } from '@/components/pictures/drawings';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { InternetButtonComponent } from '@/screens/home-internet/shared/InternetButtonComponent';
import { ESimWarningPopup } from '@/screens/sale/popups/ESimWarningPopup';
import { RegulaPopups } from '@/screens/sale/shared/RegulaPopups';
import { isDatabaseOffered } from '@/screens/sale/shared/recognition';
import { SoftUpdate } from '@/screens/shared/SoftUpdate';
import { SupportPopup } from '@/screens/support/popups/SupportPopup';
import { AuthorityError } from './blocks/AuthorityError';
import { InternetOrdersButton } from './blocks/InternetOrdersButton';
import { MainScreenLoadingComponent } from './blocks/MainScreenLoadingComponent';
import { OutletComponent } from './blocks/OutletComponent';
import { RemoteConfigInfoBlocks } from './blocks/RemoteConfigInfoBlocks';
import { DownloadNotice, NoSaleNotice } from './blocks/SaleNotices';
import { Statistic } from './blocks/Statistic';
import { CourierMainScreen } from './CourierMainScreen';
import { useLaterDownload } from './seller/useLaterDownload';

/**
 * The download is left out because the caller does not supply it; it is created below and handed
 * to SellerLayout.
 */
interface MainScreenComponentProps extends Omit<SellerLayoutProps, 'downloadRegula'> {
  /**
   * Wins over isCourier: while it is true, neither the courier's page nor the seller's tiles are
   * mounted.
   */
  isLoading: boolean;
  isCourier: boolean;
  navigateToPersonalArea: () => void;
}

const TEST_ID = 'MainScreen';
const part = (name: string) => testId(TEST_ID, name);

/** The home screen as it looks for a seller and for a courier, with its popups. */
export function MainScreenComponent({
  isLoading,
  isCourier,
  navigateToPersonalArea,
  ...layout
}: MainScreenComponentProps) {
  const user = useAppSelector((state) => state.user);
  // One instance serves both the notice that starts the download and the popups that continue,
  // interrupt or repeat it. It sits above the switch between the forms, so a change of isLoading
  // does not unmount it.
  const download = useLaterDownload();
  // The popups stand outside the scroll view and outside the choice of form, so they can open
  // during loading and for couriers too.
  return (
    <>
      <ScreenWrapper
        headerTitle={isCourier ? 'Заказы' : 'Главное'}
        left={
          <ProfileButtonComponent
            onPress={navigateToPersonalArea}
            testID={part('ProfileButtonComponent')}
            user={user}
          />
        }
        right={
          <PhonCallButtonComponent
            invertedColor
            screenName="Main"
            testID={part('PhonCallButtonComponent')}
          />
        }
        testID={TEST_ID}
      >
        <ScrollView contentContainerStyle={styles.page}>
          {isLoading && (
            <MainScreenLoadingComponent
              canSale={layout.canSale}
              isCourier={isCourier}
              testID={part('MainScreenLoadingComponent')}
            />
          )}
          {!isLoading && isCourier && (
            <CourierMainScreen
              discountMessage={layout.discountMessage}
              testID={part('CourierMainScreen')}
            />
          )}
          {!isLoading && !isCourier && <SellerLayout {...layout} downloadRegula={download.start} />}
        </ScrollView>
      </ScreenWrapper>
      <SupportPopup screenName="Main" />
      <ESimWarningPopup testID={part('ESimWarningPopup')} />
      <RegulaPopups
        onContinue={download.goOn}
        onInterrupt={download.interrupt}
        onRepeat={download.repeat}
        progressPercentage={download.progress}
        testID={TEST_ID}
      />
    </>
  );
}

interface SellerLayoutProps {
  downloadRegula: () => void;
  updateAvailable: boolean;
  /**
   * Decides only about the notice that nothing can be sold here. The tiles go by isSaleInactive,
   * which also covers an employee who is refused.
   */
  canSale: boolean;
  isSaleInactive: boolean;
  isESimInactive: boolean;
  /**
   * Despite the name it does not hide the transfer tile but disables it. The tile needs the
   * ordinary sale as well: with this true and isSaleInactive true it is still disabled.
   */
  showMnpButton: boolean;
  /**
   * The internet tile, unlike those for SIM and eSIM, disappears altogether when this is false.
   */
  showInternetButton: boolean;
  /**
   * A false value leaves the orders tile in its row, only disabled, so the transfer tile beside it
   * keeps its half of the width.
   */
  showInternetOrdersButton: boolean;
  showAuthorityError: boolean;
  /**
   * Passed through to the outlet block, or to the courier's page when that is shown.
   */
  discountMessage: string | undefined;
  onSellSimButtonPress: () => void;
  onESimSellPress: () => void;
  onMNPSellSimButtonPress: () => void;
  onAllStatisticsButtonPress: () => void;
}

export function SellerLayout(props: SellerLayoutProps) {
  // Read from the store and not passed as a prop, so the notice goes away once the database is
  // there, without the parent's help.
  const isDownloadOffered = useAppSelector(isDatabaseOffered);
  // SellerPlaces in MainScreenLoadingComponent lays out placeholders in this same order. A block
  // added, moved or removed here has to change there too, or the page will jump when loading ends.
  return (
    <>
      <DownloadNotice
        onPress={props.downloadRegula}
        testID={part('DownloadRegula')}
        visible={isDownloadOffered}
      />
      {props.updateAvailable && <SoftUpdate testID={part('SoftUpdate')} />}
      <RemoteConfigInfoBlocks testID={part('RemoteConfigInfoBlocks')} />
      <OutletComponent discountMessage={props.discountMessage} testID={part('OutletComponent')} />
      <TextStyled accessibilityRole="header" title>
        Обслуживание клиентов
      </TextStyled>
      {props.showAuthorityError && <AuthorityError testID={part('AuthorityError')} />}
      <NoSaleNotice testID={part('NoSale')} visible={!props.canSale} />
      <View style={styles.row}>
        <MainScreenButton
          disabled={props.isSaleInactive}
          halfScreen
          icon={<SimSvg />}
          onPress={props.onSellSimButtonPress}
          testID={part('SellSim')}
          title={'Продать\nSIM-карту'}
        />
        <MainScreenButton
          disabled={props.isESimInactive}
          halfScreen
          icon={<SimSvg />}
          onPress={props.onESimSellPress}
          testID={part('SellESim')}
          title={'Продать \neSIM'}
        />
      </View>
      <View style={styles.row}>
        <MainScreenButton
          disabled={!props.showMnpButton || props.isSaleInactive}
          halfScreen
          icon={<MnpSimIconSvg />}
          onPress={props.onMNPSellSimButtonPress}
          testID={part('TransferNumber')}
          title={'Перевести\nв Kumra'}
        />
        <InternetOrdersButton
          show={props.showInternetOrdersButton}
          testID={part('InternetOrdersButton')}
        />
      </View>
      {props.showInternetButton && (
        <InternetButtonComponent referer="MainScreen" testID={part('InternetButtonComponent')} />
      )}
      <Statistic
        onAllStatisticsButtonPress={props.onAllStatisticsButtonPress}
        testID={part('Statistic')}
      />
    </>
  );
}

/**
 * The page gap separates blocks from top to bottom, the smaller row gap the two tiles that share a
 * line.
 */
const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 16, paddingBottom: 32, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  row: { flexDirection: 'row', gap: 12 },
});
