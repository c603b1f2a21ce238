import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { HeaderButton } from '@/components/page/HeaderButton';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { CardFace, type CardFaceProps } from './CardFace';
import { reasonOf } from './promocodeTexts';

/** The other face tells for which sale the code was given. */
export const CardBack = ({ onPressInfo, ...face }: CardFaceProps) => (
  <CardFace
    {...face}
    copyIcon={icons.Copy}
    corner={
      <View style={styles.ring}>
        <HeaderButton
          accessibilityLabel="Срок действия промокода"
          icon={icons.BackIconBlackIcon}
          onPress={onPressInfo}
          reach={10}
          testID={testId(face.testID, 'BackButton')}
        />
      </View>
    }
    lines={reasonOf(face.item)}
  />
);

const styles = StyleSheet.create({
  // Wider than the icon, yet it takes no more room.
  ring: {
    margin: -4,
    padding: 3,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.slightlyBlue,
  },
});
