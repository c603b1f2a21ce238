import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';

const RADIUS = 12;

/** Dims the camera's picture around a frame in the middle of the screen. */
export function Viewfinder({ hasNoCamera }: { hasNoCamera: boolean }) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={[StyleSheet.absoluteFill, styles.place]}>
      <View
        style={[
          styles.frame,
          // A shadow that is spread this far dims all around the rounded corners, and nothing within.
          { height: width / 4.15 + 6, boxShadow: `0 0 0 ${height}px ${colors.shadowedBlack}` },
        ]}
      >
        {hasNoCamera && <TextStyled style={styles.text}>Камера недоступна</TextStyled>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'center', overflow: 'hidden', pointerEvents: 'none' },
  frame: {
    justifyContent: 'center',
    marginHorizontal: '4%',
    borderWidth: 3,
    borderRadius: RADIUS,
    borderColor: colors.white,
  },
  text: { color: colors.white, textAlign: 'center' },
});
