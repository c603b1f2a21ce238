import { Image, type ImageContentFit, type ImageStyle, useImage } from 'expo-image';
import { PixelRatio, type StyleProp, StyleSheet, useWindowDimensions } from 'react-native';
import { log } from '@/platform/log';
import { testId } from '../testId';
import { HORIZONTAL_PAGE_PADDING } from '../theme/style';
import { icons } from './icons';

interface Bounds {
  width?: number;
  height?: number;
}

interface ScalableImageProps extends Bounds {
  /** The picture's address. */
  source: string;
  /** Sent along, for pictures that only signed-in users may see. */
  headersForFetchImages?: Record<string, string>;
  style?: StyleProp<ImageStyle>;
  loadingImageStyle?: StyleProp<ImageStyle>;
  resizeMode?: ImageContentFit;
  isDealerNews?: boolean;
  testID?: string;
}

/** The largest size within the bounds that keeps the picture's proportions; without bounds its own. */
export function sizeWithin({ width, height }: Bounds, picture: Required<Bounds>) {
  const factor = Math.min(
    width ? width / picture.width : Number.POSITIVE_INFINITY,
    height ? height / picture.height : Number.POSITIVE_INFINITY,
  );
  const scale = Number.isFinite(factor) ? factor : 1;
  return { width: picture.width * scale, height: picture.height * scale };
}

const pixels = (length?: number) =>
  length ? PixelRatio.getPixelSizeForLayoutSize(length) : undefined;

/** A picture from the network in its own proportions; until it is there, a placeholder. */
export function ScalableImage({
  source,
  headersForFetchImages,
  width,
  height,
  style,
  loadingImageStyle,
  resizeMode,
  isDealerNews = false,
  testID,
}: ScalableImageProps) {
  const window = useWindowDimensions();
  const picture = useImage(
    { uri: source, headers: headersForFetchImages },
    {
      // More would only cost memory.
      maxWidth: pixels(width),
      maxHeight: pixels(height),
      // The failure may quote the address, which for a chat's picture is all that guards it.
      onError: () => log.warn(`Error while fetching ${isDealerNews ? 'dealer news ' : ''}image`),
    },
    // Headers often come later than the address, and a picture refused without them is asked for anew.
    [JSON.stringify(headersForFetchImages)],
  );

  if (!picture) {
    const placeholderWidth = window.width - 2 * HORIZONTAL_PAGE_PADDING;
    const placeholderSize = { width: placeholderWidth, height: placeholderWidth / 2 };
    return (
      <Image
        contentFit="fill"
        source={icons.DefaultImage}
        style={loadingImageStyle ?? [styles.placeholder, placeholderSize]}
        testID={testId(testID, 'Placeholder')}
      />
    );
  }
  return (
    <Image
      contentFit={resizeMode}
      source={picture}
      style={[sizeWithin({ width, height }, picture), style]}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  placeholder: { marginBottom: 16, borderRadius: 10 },
});
