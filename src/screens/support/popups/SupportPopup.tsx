import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { makeCall } from '@/api/device/callsAndMessages';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { supportPhoneNumbers } from '@/app/config/supportPhoneNumbers';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';

const { kmrPhoneNumber, additionalPhoneNumber, mobilePhoneNumber } = supportPhoneNumbers;

interface SupportPopupProps {
  /** The area of the app for which calls are counted. */
  screenName: string;
  isDealer?: boolean;
  /** Offers this to somebody who looks for work. */
  becomeSeller?: () => void;
  testID?: string;
}

/** The ways to reach the help desk by phone. */
export function SupportPopup({ screenName, isDealer, becomeSeller, testID }: SupportPopupProps) {
  const call = (number: string, event: string) => () => {
    trackEvent(screenName, event);
    makeCall(`${number}, ${additionalPhoneNumber}`);
  };

  return (
    <Popup
      name={POPUP_NAMES.SUPPORT}
      testID={testID}
      title={`Возникли вопросы? ${isDealer ? 'Обратитесь' : 'Обратись'} в службу поддержки.`}
    >
      <View style={styles.rows}>
        <Row
          icon={icons.PhoneBlackIcon}
          onPress={call(kmrPhoneNumber, 'call_support_kumra')}
          testID={testId(testID, 'KumraCall')}
          text={`Позвонить на номер ${kmrPhoneNumber}, доб. ${additionalPhoneNumber}`}
          title="Для абонентов Kumra"
        />
        <SeparatorLine marginLeft={TEXT_START} />
        <Row
          icon={icons.PhoneBlackIcon}
          onPress={call(mobilePhoneNumber, 'call_support_not_kumra')}
          testID={testId(testID, 'OtherCall')}
          text={`Позвонить ${mobilePhoneNumber}, доб. ${additionalPhoneNumber}`}
          title="Для абонентов других операторов РФ"
        />
        {becomeSeller && (
          <>
            <SeparatorLine marginLeft={TEXT_START} />
            <Row
              icon={icons.EditBlackIcon}
              onPress={becomeSeller}
              testID={testId(testID, 'BecomeSeller')}
              text="Заполни анкету, и мы найдем вакансию."
              title="Ищешь работу продавцом?"
            />
          </>
        )}
      </View>
    </Popup>
  );
}

interface RowProps {
  icon: ImageSourcePropType;
  title: string;
  text: string;
  onPress: () => void;
  testID: string;
}

const Row = ({ icon, title, text, onPress, testID }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    testID={testID}
  >
    <Image source={icon} />
    <View style={styles.texts}>
      <TextStyled style={styles.title}>{title}</TextStyled>
      <TextStyled style={styles.text}>{text}</TextStyled>
    </View>
  </Pressable>
);

const TEXT_START = 56;

const styles = StyleSheet.create({
  rows: { paddingTop: 12, paddingBottom: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.4 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fonts.KumraTextSansWebSHORTbold },
  text: { color: colors.darkGray },
});
