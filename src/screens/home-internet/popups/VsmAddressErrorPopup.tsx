/*
 * Shows why an address could not be connected, from a failure kept in the payload of the open
 * popup. The failure is read through `refusalOf`, so a refusal with its own words and a failure of
 * another kind, such as a timeout, take the same path. Whatever the answer lacks is replaced by
 * general texts, and the retry button depends on the description alone.
 */
import { Image, StyleSheet } from 'react-native';
import { envelope, internalMessage } from '@/api/requestParts';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { SheetScrollView } from '@/components/popups/PopupScrolling';
import { useLastPayload } from '@/components/popups/useLastPayload';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, HORIZONTAL_PAGE_PADDING } from '@/components/theme';
import { record, text } from '@/platform/shapes';

const NAME = POPUP_NAMES.VSM_ACTIVATION_IS_NOT_AVAILABLE;
const UNAVAILABLE =
  'Услуга временно недоступна. Повтори проверку адреса. Если ошибка повторится, попробуй подключить услугу через несколько минут.';

/**
 * The payload is untyped, so the failure is read by shape here and not cast.
 */
const refusalOf = envelope(record({ address: text, description: text }));

interface VsmAddressErrorPopupProps {
  /**
   * Called on "Проверить". The popup doesn't hide itself then, so closing it is up to the caller.
   */
  retryCheck: () => void;
  testID?: string;
}

/** Reports why an address cannot be connected; it is opened with the failure as `vsmAddressError`. */
export function VsmAddressErrorPopup({ retryCheck, testID }: VsmAddressErrorPopupProps) {
  const dispatch = useAppDispatch();
  // May be undefined when there is no payload, hence the optional access below.
  const shown = useLastPayload(NAME);
  const { resultTitle, resultBody } = refusalOf(shown?.vsmAddressError);
  // `||` and not `??`, so that an empty title is replaced too.
  const title = resultTitle || internalMessage;

  // The address is drawn only if there is one, while the description has a fallback. The button to
  // check again needs the service's own description: with a title and an address alone, only
  // "Закрыть" is offered.
  return (
    <Popup accessibilityLabel={title} name={NAME} testID={testID}>
      <SheetScrollView alwaysBounceVertical={false} contentContainerStyle={styles.body}>
        <Image source={icons.SmthWentWrongIcon} />
        <TextStyled style={styles.centered} testID={testId(testID, 'Title')} title>
          {title}
        </TextStyled>
        {resultBody?.address ? (
          <TextStyled style={styles.centered}>{resultBody.address}</TextStyled>
        ) : null}
        <TextStyled style={[styles.centered, styles.description]}>
          {resultBody?.description || UNAVAILABLE}
        </TextStyled>
      </SheetScrollView>
      {resultBody?.description ? (
        <ButtonOneTap onPress={retryCheck} testID={testId(testID, 'Retry')} title="Проверить" />
      ) : null}
      <ButtonOneTap
        onPress={() => dispatch(hidePopupAction())}
        testID={testId(testID, 'Close')}
        title="Закрыть"
        type="secondary"
      />
    </Popup>
  );
}

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    gap: 12,
    paddingTop: 8,
    paddingBottom: 20,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  centered: { textAlign: 'center' },
  description: { color: colors.gray },
});
