import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { POPUP_TYPES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { store, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FlashMessage } from '@/components/page/FlashMessage';
import type { PopupButton } from '@/components/popups/PopupBody';
import { PopupFullScreen } from '@/components/popups/PopupFullScreen';
import { TextStyled } from '@/components/text/TextStyled';
import { colors } from '@/components/theme';
import { fonts } from '@/components/theme/fonts';
import { appLifecycle } from '@/platform/appLifecycle';

/** The popup is in the store for as long as its route is in front, whoever closes it meanwhile. */
function usePopupOfRoute(name: PopupName) {
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const isOpen = useAppSelector(({ app }) => app.popup?.name === name);
  useEffect(() => {
    if (isFocused && !isOpen)
      store.dispatch(showPopupAction({ name, type: POPUP_TYPES.FULLSCREEN }));
  }, [isFocused, isOpen, name]);
  useEffect(() => {
    if (!isFocused) return;
    // Elsewhere the key closes a popup and no more; here that would lead nowhere.
    const releaseKey = appLifecycle.onBackKey(() => {
      navigation.goBack();
      return true;
    });
    return () => {
      releaseKey();
      if (store.getState().app.popup?.name === name) store.dispatch(hidePopupAction());
    };
  }, [isFocused, name, navigation]);
}

interface DealerNoticeProps {
  name: PopupName;
  image: ImageSourcePropType;
  title: string;
  text: string;
  /** Without it the notice can only be closed. */
  mainButton?: PopupButton;
  closeButton: PopupButton;
}

/** A route that is nothing but the word of how something has ended. */
export function DealerNotice({
  name,
  image,
  title,
  text,
  mainButton,
  closeButton,
}: DealerNoticeProps) {
  usePopupOfRoute(name);
  return (
    <View style={styles.page}>
      <View style={styles.whole}>
        {mainButton ? (
          <PopupFullScreen
            fullScreenTwoButtonsMode={{
              headerText: title,
              mainText: text,
              primaryButton: mainButton,
              secondaryButton: closeButton,
            }}
            image={image}
            name={name}
            testID={name}
          />
        ) : (
          <PopupFullScreen accessibilityLabel={title} name={name} testID={name}>
            <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.message}>
              <Image source={image} />
              <TextStyled accessibilityRole="header" style={styles.title} title>
                {title}
              </TextStyled>
              <TextStyled style={styles.text}>{text}</TextStyled>
            </ScrollView>
            <ButtonOneTap
              buttonStyle={styles.close}
              onPress={closeButton.onPress}
              title={closeButton.text}
              type="secondary"
            />
          </PopupFullScreen>
        )}
      </View>
      <FlashMessage moveToTop />
    </View>
  );
}

const styles = StyleSheet.create({
  // As black as the popup's edge, for the moment in which one notice gives way to another.
  page: { flex: 1, backgroundColor: colors.pitchBlack },
  // A layer of its own, above which the message lies.
  whole: { flex: 1, zIndex: 1 },
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  title: {
    alignSelf: 'stretch',
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    marginTop: 25,
    marginBottom: 30,
    textAlign: 'center',
  },
  text: { alignSelf: 'stretch', textAlign: 'center' },
  close: { marginBottom: 0 },
});
