/*
 * Chooses between two pictures of a seller in one and the same frame: the stored photo if the
 * profile has an id for it, otherwise a letter on a coloured ground. The caller sets size and
 * rounding.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import type { UserProfile } from '@/app/store/userSlice';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';
import { ProfileIconComponent } from './ProfileIconComponent';

interface ProfilePictureProps {
  profile?: Pick<UserProfile, 'userPhotoUuid' | 'firstName'>;
  size: number;
  borderRadius: number;
  testID?: string;
}

/** The seller by photo, or else by the first letter of the name. */
export function ProfilePicture({ profile, size, borderRadius, testID }: ProfilePictureProps) {
  const frame = { width: size, height: size, borderRadius };
  // An empty id counts as no photo and leads to the letter.
  if (profile?.userPhotoUuid) {
    return (
      <ProfileIconComponent
        photoUuid={profile.userPhotoUuid}
        style={[styles.frame, frame]}
        testID={testId(testID, 'ProfileIconComponent')}
      />
    );
  }
  // The letter grows with the frame: a size of 24 gives a font of 14.4 and a line of 18. Font
  // scaling is off so that large type can't push it out of the frame. Without a first name the
  // frame stays empty.
  return (
    <View style={[styles.frame, frame]}>
      <TextStyled
        allowFontScaling={false}
        style={[styles.letter, { fontSize: size * 0.6, lineHeight: size * 0.75 }]}
        testID={testId(testID, 'TextStyled')}
      >
        {profile?.firstName?.charAt(0).toLocaleUpperCase()}
      </TextStyled>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.slightlyBlue,
  },
  letter: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, color: colors.white },
});
