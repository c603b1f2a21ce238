/*
 * Draws two tabs, seller and dealer, and stores the chosen role in the persisted state. The
 * selected tab is derived from that stored role and not kept here, so it follows a change made
 * elsewhere too.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { UserRole } from '@/app/config/userRole';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';

/**
 * The order here is the order on the screen, and each role must occur once because it serves as
 * the key.
 */
const SIDES = [
  { role: UserRole.SELLER, title: 'Продавец', event: 'open_seller_tab' },
  { role: UserRole.DEALER, title: 'Дилер', event: 'open_dealer_tab' },
];

/** Chooses the side of the app on which somebody signs in. */
export function RoleSwitcher() {
  const dispatch = useAppDispatch();
  const userRole = useAppSelector(({ persist }) => persist.userRole);
  return (
    <View role="tablist" style={styles.row}>
      {SIDES.map(({ role, title, event }) => (
        <Pressable
          accessibilityRole="tab"
          aria-selected={role === userRole}
          key={role}
          onPress={() => {
            // Also sent when the tab already selected is pressed again.
            trackEvent('Auth', event);
            dispatch(changeUserRoleAction(role));
          }}
          style={[styles.tab, role === userRole && styles.activeTab]}
        >
          <TextStyled style={role === userRole ? style.textTitle : styles.idle}>{title}</TextStyled>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Padding and border below add up to 2 in both states, 1 + 1 when idle and 0 + 2 when active, so
 * the title doesn't jump as the line thickens.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginRight: 4 },
  tab: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingBottom: 1,
    borderBottomWidth: 1,
    borderColor: colors.veryLightGray,
  },
  activeTab: { paddingBottom: 0, borderBottomWidth: 2, borderColor: colors.black },
  idle: { color: colors.gray },
});
