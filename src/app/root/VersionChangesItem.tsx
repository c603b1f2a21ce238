/*
 * Describes one novelty as a checked record and draws it as a slide: picture, title, text and
 * button, scrolling when they outgrow the screen. The slide decides nothing itself; a press goes
 * to the caller's onPress, and the record's path is not read here.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { user } from '@/api/groups/user';
import type { Headers } from '@/api/requestParts';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { ScalableImage } from '@/components/pictures/ScalableImage';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { number, orElse, type Read, record, text } from '@/platform/shapes';

/** One novelty of a version, as the back end describes it. */
export const versionChange = record({
  outputOrder: orElse(number, 0),
  imageUuid: text,
  notificationTitle: text,
  notificationText: text,
  buttonTitle: text,
  /** Where the last slide's button leads: JSON text of route names and their parameters. */
  path: text,
});

/**
 * Derived from the record above, so a field is added or dropped there and the type follows.
 */
export type VersionChange = Read<typeof versionChange>;

interface VersionChangesItemProps {
  change: VersionChange;
  headers: Headers;
  onPress: () => void;
}

export function VersionChangesItem({ change, headers, onPress }: VersionChangesItemProps) {
  // Read through the hook, so a turned or resized window lays the slide out anew.
  const { width, height } = useWindowDimensions();
  const { imageUuid, notificationTitle, notificationText, buttonTitle } = change;
  // The slide is as wide as the window, and 48 is the page's padding of 24 on both sides. In a
  // window of 390 by 844 the picture gets 342 by 422, and its loading stage 342 by 171.
  return (
    <ScrollView contentContainerStyle={styles.page} style={{ width }}>
      {imageUuid && (
        <ScalableImage
          headersForFetchImages={headers}
          height={height / 2}
          loadingImageStyle={[styles.picture, { width: width - 48, height: (width - 48) / 2 }]}
          resizeMode="contain"
          source={user.getChangesImage(imageUuid)}
          style={styles.picture}
          width={width - 48}
        />
      )}
      <TextStyled
        accessibilityRole="header"
        style={[styles.title, { marginBottom: imageUuid ? 20 : 40 }]}
      >
        {notificationTitle}
      </TextStyled>
      <TextStyled style={styles.text}>{notificationText}</TextStyled>
      <ButtonOneTap buttonStyle={styles.button} onPress={onPress} title={buttonTitle} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 24 },
  picture: { borderRadius: 9, marginVertical: 30 },
  title: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 26, lineHeight: 32 },
  text: { fontSize: 15, lineHeight: 22, marginBottom: 10 },
  button: { marginBottom: 30 },
});
