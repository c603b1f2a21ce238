/*
 * Wraps the seller's picture in a small round button; without a photo, `ProfilePicture` falls back
 * to the first letter of the name.
 */
import { Pressable } from 'react-native';
import type { UserSlice } from '@/app/store/userSlice';
import { ProfilePicture } from './ProfilePicture';

interface ProfileButtonComponentProps {
  user?: Pick<UserSlice, 'userProfile'>;
  onPress: () => void;
  testID?: string;
}

/**
 * Half of it, 12, makes the picture a circle. With a `hitSlop` of 12 the touch area is 48 by 48.
 */
const SIZE = 24;

/** The seller in the header of the home screen. */
export const ProfileButtonComponent = ({ user, onPress, testID }: ProfileButtonComponentProps) => (
  <Pressable
    accessibilityLabel="Профиль"
    accessibilityRole="button"
    hitSlop={12}
    onPress={onPress}
    testID={testID}
  >
    <ProfilePicture
      borderRadius={SIZE / 2}
      profile={user?.userProfile}
      size={SIZE}
      testID={testID}
    />
  </Pressable>
);
