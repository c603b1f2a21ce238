/*
 * Draws the settings of a seller: photo and name, a list of rows, and the exit. Hooks and the
 * store supply the facts, settingRows turns them into rows, and the screen draws each row with its
 * action. Until useSellerFacts gives something, a loader stands in place of it all. The exit does
 * not sign out by itself: it asks for the popup by name, and SignOutPopup, mounted below whether
 * or not the facts are there, holds the real way out.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getFullUserName } from '@/api/device/text';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { ProfilePicture } from '@/components/photo/ProfilePicture';
import { ExitSvg, StarSvg } from '@/components/pictures/drawings';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { SignOutPopup } from '../popups/SignOutPopup';
import { SettingRow } from './SettingRow';
import { settingRows } from './settingRows';
import { useBiometrySetting } from './useBiometrySetting';
import { useSellerFacts } from './useSellerFacts';

const TEST_ID = 'PersonalAreaScreen';
const part = (name: string) => testId(TEST_ID, name);

/**
 * The picture is hidden from screen readers, as the name beside it is there as text. The star
 * needs both an employee and a first name, so it doesn't stand alone when the profile is not
 * known.
 */
function Seller({ isEmployee }: { isEmployee: boolean }) {
  const profile = useAppSelector(({ user }) => user.userProfile);
  return (
    <View style={styles.seller}>
      <View aria-hidden>
        <ProfilePicture borderRadius={12} profile={profile} size={56} testID={part('Photo')} />
      </View>
      <View style={styles.name}>
        <TextStyled style={styles.nameText} testID={part('Name')} title>
          {getFullUserName(profile)}
        </TextStyled>
        {isEmployee && profile.firstName ? (
          <StarSvg dimensions={14} testID={part('StarSvg')} />
        ) : null}
      </View>
    </View>
  );
}

/** The seller's settings, and the way out of the account. */
export function PersonalAreaScreen() {
  const dispatch = useAppDispatch();
  // A return from the outlet screen may bring a new value here, upon which the profile is loaded
  // again; a return with the same value asks for nothing.
  const { outletChangedAt } = useSellerParams<'PersonalAreaScreen'>();
  const facts = useSellerFacts(outletChangedAt);
  const biometry = useBiometrySetting();
  // Read from the store and not from facts, so the row follows a change of the code at once. It
  // can be missing while facts are there, as after a failed load.
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  const hasPromoCodes = useAppSelector(({ user }) => user.canPromocode);

  return (
    <ScreenWrapper backButton headerTitle="Настройки" isShowRightButton={false} testID={TEST_ID}>
      {facts ? (
        <ScrollView contentContainerStyle={styles.page}>
          <Seller isEmployee={facts.isEmployee} />
          {settingRows({
            outletCode,
            hasPromoCodes,
            hasSensor: facts.hasSensor,
            isBiometryOn: biometry.isOn,
            toggleBiometry: biometry.toggle,
          }).map(({ id, title, icon, isOn, action }, place) => (
            <Fragment key={id}>
              {place > 0 && <SeparatorLine marginLeft={52} />}
              <SettingRow
                icon={icon}
                isOn={isOn}
                onPress={action}
                testID={part(`Row${id}`)}
                title={title}
              />
            </Fragment>
          ))}
          <View style={styles.exit}>
            <SettingRow
              hasChevron={false}
              icon={<ExitSvg />}
              onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.LOGOUT }))}
              testID={part('Exit')}
              title="Выйти из учетной записи"
            />
          </View>
        </ScrollView>
      ) : (
        <Loader containerStyle={styles.loader} showLoader testID={part('Loader')} />
      )}
      <SignOutPopup testID={part('Popup')} />
    </ScreenWrapper>
  );
}

/**
 * nameText may shrink, so a long name wraps and leaves the star its place in the row.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 16 },
  loader: { flex: 1 },
  seller: { alignItems: 'center', gap: 12, paddingTop: 8, paddingBottom: 16 },
  name: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  nameText: { flexShrink: 1, textAlign: 'center' },
  exit: { marginTop: 16 },
});
