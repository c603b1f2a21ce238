/*
 * Draws the colleagues of a shift as a row of overlapping circles, each with the first letter of a
 * name. A tap dispatches the whole colleague with the popup's name, so the popup needs no lookup
 * of its own.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, fonts } from '@/components/theme';
import type { WorkShiftColleague } from '../model/workShift';

/**
 * Each 50-wide circle takes 40 in the row, as its negative margin pulls the next one over it. The
 * row's right padding gives the same 10 back for the last circle: three need 120 + 10 = 130.
 */
const OVERLAP = 10;

/** A circle for each colleague, which opens who that is. */
export function EmployeesWithMe({ employees }: { employees: WorkShiftColleague[] }) {
  const dispatch = useAppDispatch();
  const show = (employee: WorkShiftColleague) =>
    dispatch(showPopupAction({ name: POPUP_NAMES.EMPLOYEES_WITH_ME_POPUP, employee }));
  // Colleagues without a name are left out, so the name can stand in as the key where `personId`
  // is missing.
  return (
    <View style={styles.row}>
      {employees
        .filter(({ name }) => name)
        .map((employee) => (
          <Pressable
            accessibilityLabel={employee.name}
            accessibilityRole="button"
            key={employee.personId ?? employee.name}
            onPress={() => show(employee)}
            style={({ pressed }) => [styles.circle, pressed && styles.pressed]}
          >
            <TextStyled style={styles.letter} title>
              {employee.name?.trim().charAt(0).toUpperCase()}
            </TextStyled>
          </Pressable>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', paddingRight: OVERLAP },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    marginRight: -OVERLAP,
    borderRadius: 25,
    borderWidth: 3,
    borderColor: colors.white,
    backgroundColor: colors.slightlyBlue,
  },
  pressed: { backgroundColor: colors.gray },
  letter: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, color: colors.white },
});
