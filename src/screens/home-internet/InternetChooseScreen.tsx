/*
 * Draws the home-internet menu from a table of three rows, each with its own condition and its own
 * destination. Rows whose condition isn't met are dropped before drawing, so their separators go
 * with them, and a seller who may do nothing here sees an empty page. One row replaces the
 * navigation state, while the other two enter the same nested stack at different screens.
 */
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { checkPermission, SellerPermissions, useTokenData } from '@/api/tokenClaims';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

/**
 * Names the page in tests and is combined with a row's `name` to name that row.
 */
const ID = 'InternetChooseScreen';

/** The menu from which all work on home internet starts. */
export function InternetChooseScreen() {
  const navigation = useSellerNavigation();
  // The first row depends on this flag in the store, the others on permissions in the token, so
  // one source can change without the other.
  const canVsm = useAppSelector(({ user }) => user.canVsm);
  const { permissions } = useTokenData();

  // The table is rebuilt on each render, so a changed flag or permission shows at once. `name`
  // serves as React key and in the test id, and must therefore be unique.
  const rows = [
    {
      name: 'Vsm',
      icon: icons.InternetBlackIcon,
      label: 'ШПД от Весмара',
      isOffered: canVsm,
      // The reset leaves `Vsm` as the single route at index 0, so this menu is no longer beneath
      // it to go back to.
      open: () => navigation.reset({ index: 0, routes: [{ name: 'Vsm' }] }),
    },
    {
      name: 'Order',
      icon: icons.InternetBlackIcon,
      label: 'Домашний интернет от Kumra',
      isOffered: checkPermission(permissions, SellerPermissions.NEW_BC_ORDER_SCREEN),
      // The screen has to be named: without it the nested stack would open at its first entry,
      // which is the journal.
      open: () => navigation.navigate('Pelorin', { screen: 'PelorinAddress' }),
    },
    {
      name: 'Journal',
      icon: icons.JournalIcon,
      label: 'История заявок Kumra',
      isOffered: checkPermission(permissions, SellerPermissions.READ_BC_JOURNAL_SCREEN),
      // Leads into the stack that also holds the order's steps, so the journal gets the same
      // context provider around it.
      open: () => navigation.navigate('Pelorin', { screen: 'PelorinJournal' }),
    },
  ];

  return (
    <ScreenWrapper headerTitle="Домашний интернет" isShowRightButton={false} testID={ID}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list}>
        {rows
          .filter(({ isOffered }) => isOffered)
          .map(({ name, icon, label, open }) => (
            <View key={name}>
              <Pressable
                accessibilityRole="button"
                onPress={open}
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                testID={testId(ID, name)}
              >
                <Image source={icon} style={styles.icon} />
                <TextStyled style={styles.label}>{label}</TextStyled>
              </Pressable>
              <SeparatorLine />
            </View>
          ))}
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 60 },
  pressed: { opacity: 0.5 },
  icon: { width: 24, height: 24 },
  label: { flex: 1 },
});
