/*
 * Draws a round user picture, or a letter on a coloured disc when there is none. One component
 * starts from the id of the photo; the other looks up the user's record first and passes the photo
 * id found there to the former, so both share one fallback.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { usePhoto, useUserRecord } from './lookUps';

interface AvatarProps {
  /** Its first letter stands in for a photo. */
  firstName?: string;
  /** A white ring, which sets overlapping avatars apart. */
  isEnableOuterCircle?: boolean;
  avatarStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

export function TaskItemUserAvatar({
  userPhotoUuid,
  firstName = '',
  isEnableOuterCircle = true,
  avatarStyle,
  testID,
}: AvatarProps & { userPhotoUuid?: string }) {
  // Any falsy result brings up the letter. The name is trimmed first, so " anna" gives "A", and a
  // blank name leaves the disc empty.
  const photo = usePhoto(userPhotoUuid);
  return (
    <View
      aria-hidden
      style={[styles.place, isEnableOuterCircle && styles.ring, avatarStyle]}
      testID={testID}
    >
      <View style={[styles.disc, styles.ground]}>
        {photo ? (
          <Image source={{ uri: photo }} style={styles.disc} />
        ) : (
          <TextStyled allowFontScaling={false} style={styles.letter}>
            {firstName.trim().charAt(0).toUpperCase()}
          </TextStyled>
        )}
      </View>
    </View>
  );
}

/** The avatar of somebody of whom only the id is known. */
export function DetailsTaskUserAvatar({ userId, ...avatar }: AvatarProps & { userId?: number }) {
  // While there is no record, the photo id stays undefined and the letter is drawn.
  const { value: user } = useUserRecord(userId);
  return <TaskItemUserAvatar {...avatar} userPhotoUuid={user?.profilePhotoUuid} />;
}

/**
 * The ring is 36 wide and the disc 32, which leaves a white edge of 2 all round.
 */
const styles = StyleSheet.create({
  place: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 36, height: 36, borderRadius: 18, backgroundColor: colors.white },
  disc: { width: 32, height: 32, borderRadius: 16 },
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.slightlyBlue },
  letter: { color: colors.white, fontFamily: fonts.KumraDisplaySerifWebSHORTbold },
});
