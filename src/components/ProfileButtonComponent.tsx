/*
 * A round button shows who is signed in and leaves the reaction to a press to its parent. The
 * photo is preferred; without its id the same circle carries an initial, so the header keeps its
 * layout either way.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import type { UserSlice } from '@/app/store/userSlice';
import { ProfileIconComponent } from './ProfileIconComponent';
import { TextStyled } from './TextStyled';
import { testId } from './testId';
import { fonts } from './theme/fonts';

interface ProfileButtonComponentProps {
  /**
   * May be absent; the circle is then drawn empty.
   */
  user?: Pick<UserSlice, 'userProfile'>;
  onPress: () => void;
  testID?: string;
}

/** The seller in the header of the home screen, by photo or else by the first letter of the name. */
export function ProfileButtonComponent({ user, onPress, testID }: ProfileButtonComponentProps) {
  // The empty object lets both fields come out undefined without a user. A first name of "anna"
  // gives "A", and a missing one gives no letter.
  const { userPhotoUuid, firstName } = user?.userProfile ?? {};
  return (
    <Pressable
      accessibilityLabel="Профиль"
      accessibilityRole="button"
      hitSlop={12}
      onPress={onPress}
      testID={testID}
    >
      {userPhotoUuid ? (
        <ProfileIconComponent
          photoUuid={userPhotoUuid}
          style={styles.circle}
          testID={testId(testID, 'ProfileIconComponent')}
        />
      ) : (
        <View style={styles.circle}>
          <TextStyled style={styles.letter} testID={testId(testID, 'TextStyled')}>
            {firstName?.charAt(0).toLocaleUpperCase()}
          </TextStyled>
        </View>
      )}
    </Pressable>
  );
}

/**
 * The circle is 24 points wide with a radius of 12; the hit slop of 12 on each side widens the
 * touch area to 48.
 */
const SIZE = 24;

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.slightlyBlue,
  },
  letter: {
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    lineHeight: 18,
    color: colors.white,
  },
});
