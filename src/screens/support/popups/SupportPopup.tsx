/*
 * Shows the phone numbers of the help desk in a popup that is opened by its name in the store.
 * Pressing a number first counts the call under `screenName` and then dials it with the extension.
 * A further row, for people looking for work, depends on whether the caller passes `becomeSeller`.
 */
import { StyleSheet, View } from 'react-native';
import { makeCall } from '@/api/device/callsAndMessages';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { supportPhoneNumbers } from '@/app/config/supportPhoneNumbers';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { PopupRow, RowSeparator } from '@/components/popups/PopupRow';
import { testId } from '@/components/testId';

const { kmrPhoneNumber, additionalPhoneNumber, mobilePhoneNumber } = supportPhoneNumbers;

interface SupportPopupProps {
  /** The area of the app for which calls are counted. */
  screenName: string;
  /**
   * Chooses the formal form of address in the title instead of the familiar one.
   */
  isDealer?: boolean;
  /** Offers this to somebody who looks for work. */
  becomeSeller?: () => void;
  testID?: string;
}

/** The ways to reach the help desk by phone. */
export function SupportPopup({ screenName, isDealer, becomeSeller, testID }: SupportPopupProps) {
  // Runs while the rows are drawn and only returns the handler, so nothing is counted or dialled
  // before a press. In a dialled number the comma stands for a pause, after which the extension is
  // sent: '0000' and '0' become '0000, 0'.
  const call = (number: string, event: string) => () => {
    trackEvent(screenName, event);
    makeCall(`${number}, ${additionalPhoneNumber}`);
  };

  // The separator belongs to the optional row and comes and goes with it, so the list does not end
  // in a line when `becomeSeller` is missing.
  return (
    <Popup
      name={POPUP_NAMES.SUPPORT}
      testID={testID}
      title={`Возникли вопросы? ${isDealer ? 'Обратитесь' : 'Обратись'} в службу поддержки.`}
    >
      <View style={styles.rows}>
        <PopupRow
          icon={icons.PhoneBlackIcon}
          onPress={call(kmrPhoneNumber, 'call_support_kumra')}
          testID={testId(testID, 'KumraCall')}
          text={`Позвонить на номер ${kmrPhoneNumber}, доб. ${additionalPhoneNumber}`}
          title="Для абонентов Kumra"
        />
        <RowSeparator />
        <PopupRow
          icon={icons.PhoneBlackIcon}
          onPress={call(mobilePhoneNumber, 'call_support_not_kumra')}
          testID={testId(testID, 'OtherCall')}
          text={`Позвонить ${mobilePhoneNumber}, доб. ${additionalPhoneNumber}`}
          title="Для абонентов других операторов РФ"
        />
        {becomeSeller && (
          <>
            <RowSeparator />
            <PopupRow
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

const styles = StyleSheet.create({ rows: { paddingTop: 12, paddingBottom: 16 } });
