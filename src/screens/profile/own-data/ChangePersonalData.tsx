/*
 * Lays out the seller's data and connects its fields with the popups that change them. The values
 * come from `useOwnData`, which keeps the edits until the save button sends them; a number chosen
 * in the bonus popup goes into that hook and returns from it to both field and popup. Fields don't
 * open popups directly: a tap puts a popup's name into the store, and the popup of that name shows
 * itself. The photo takes another path, through a handle shared by `AddPhoto` and the popups, and
 * its upload holds back the save.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { EmailField } from '@/components/fields/EmailField';
import { LockedField } from '@/components/fields/LockedField';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { AddPhoto } from '@/components/photo/AddPhoto';
import type { ImagePickerHandle } from '@/components/photo/useImagePicker';
import { testId } from '@/components/testId';
import { formatToPhoneNumber } from '@/components/text/textFormatters';
import { DealerBonusField } from '@/screens/shared/dealer-bonus/DealerBonusField';
import { DealerBonusInfoPopup } from '@/screens/shared/dealer-bonus/DealerBonusInfoPopup';
import { KumraNumberConfirmation } from '@/screens/shared/dealer-bonus/KumraNumberConfirmation';
import { DealerBonusNumberPopup } from '../popups/DealerBonusNumberPopup';
import { DeleteAccountPopup } from './DeleteAccountPopup';
import { OwnDataPopups } from './OwnDataPopups';
import { useBonusTo } from './useBonusTo';
import { useOwnData } from './useOwnData';

/**
 * Begins the test ids of the parts below, so a change here renames them together.
 */
const SCREEN = 'ChangePersonalData';

/**
 * Drawn in this order. `as const` keeps the names as literal types, without which `profile[name]`
 * would not be accepted as a field of the profile.
 */
const NAMES = [
  { name: 'surname', title: 'Фамилия', event: 'locked_surname_field_tap' },
  { name: 'firstName', title: 'Имя', event: 'locked_name_field_tap' },
  { name: 'patronymicName', title: 'Отчество', event: 'locked_patronymic_field_tap' },
] as const;

const track = (event: string) => trackEvent('Profile', event);

/** The seller's own data: some to be changed here, the others by the dealer. */
export function ChangePersonalData() {
  const dispatch = useAppDispatch();
  // Filled by `AddPhoto` and handed on to `OwnDataPopups`, so that a choice made in a popup
  // reaches the picker on the page.
  const photo = useRef<ImagePickerHandle>(null);
  // The save reads the photo id from the store. Sent during an upload it would still carry the
  // earlier one, say `photo-1` while `photo-2` is on its way, so the button waits for this to turn
  // false.
  const [isPhotoBusy, setPhotoBusy] = useState(false);
  // Undefined while the answers are out and when there is no bonus; then neither the note nor the
  // field is drawn, but their space stays.
  const bonusTo = useBonusTo();
  // `emailField` has to reach the email input as its ref, because the save moves the focus there
  // when the address is malformed.
  const { profile, emailField, ...ownData } = useOwnData();

  // Locked fields share one popup, which sends the seller to the dealer; the event alone tells
  // which was tapped, such as `locked_surname_field_tap` for the surname.
  const explainLock = (event: string) => {
    dispatch(showPopupAction({ name: POPUP_NAMES.CHANGE_PERSONAL_DATA_REQUEST }));
    track(event);
  };
  // Deletes nothing yet: the request is made from `DeleteAccountPopup`, after a second tap.
  const askForDeletion = () => {
    dispatch(showPopupAction({ name: POPUP_NAMES.DELETE_ACCOUNT }));
    track('delete_account_tap');
  };

  // Missing names and a missing phone number are shown as empty text, and the formatter is called
  // only when there is a number. The popups stand beside the page, outside the bonus conditions,
  // so the number popup stays mounted, along with what was typed in it, whatever `bonusTo` says.
  return (
    <ScreenWrapper backButton headerTitle="Твои данные" isShowRightButton={false} testID={SCREEN}>
      <FormPage
        foot={
          <ButtonOneTap
            disabled={!ownData.canSave || isPhotoBusy}
            isLoading={isPhotoBusy}
            onPress={ownData.save}
            testID={testId(SCREEN, 'SaveButton')}
            title="Сохранить"
          />
        }
        testID={testId(SCREEN, 'FormPage')}
      >
        <AddPhoto
          addPhotoMetric={() => track('add_photo_tap')}
          changePhotoMetric={() => track('change_photo_tap')}
          onBusyChange={setPhotoBusy}
          ref={photo}
          testID={testId(SCREEN, 'AddPhoto')}
        />
        {NAMES.map(({ name, title, event }) => (
          <LockedField
            changeLockedFieldHandler={() => explainLock(event)}
            key={name}
            testID={testId(SCREEN, name)}
            title={title}
            value={profile[name] ?? ''}
          />
        ))}
        <EmailField
          isError={ownData.isEmailWrong}
          onChangeText={ownData.changeEmail}
          onFocus={() => track('email_field_tap')}
          ref={emailField}
          testID={testId(SCREEN, 'Email')}
          value={ownData.email}
        />
        <LockedField
          changeLockedFieldHandler={() => explainLock('locked_phonenumber_field_tap')}
          testID={testId(SCREEN, 'PhoneNumber')}
          title="Контактный номер телефона"
          value={profile.phoneNumber ? formatToPhoneNumber(profile.phoneNumber) : ''}
        />
        <View style={styles.bonus}>
          {bonusTo === 'own number' && (
            <KumraNumberConfirmation testID={testId(SCREEN, 'KumraNumberConfirmation')} />
          )}
          {bonusTo === 'another number' && (
            <DealerBonusField
              fieldType="pressableField"
              fromScreen="ChangePersonalData"
              initialBonusPhoneNumber={ownData.phoneNumberBonus}
              testID={testId(SCREEN, 'DealerBonusField')}
            />
          )}
        </View>
        <ButtonOneTap
          onPress={askForDeletion}
          testID={testId(SCREEN, 'DeleteAccountButton')}
          title="Удалить учетную запись"
          type="secondary"
        />
      </FormPage>
      <OwnDataPopups photo={photo} testID={testId(SCREEN, 'OwnDataPopups')} />
      <DealerBonusNumberPopup
        initialPhoneNumberBonus={ownData.phoneNumberBonus}
        onSaveHandler={ownData.changeBonusNumber}
        testID={testId(SCREEN, 'DealerBonusNumberPopup')}
      />
      <DealerBonusInfoPopup testID={testId(SCREEN, 'DealerBonusInfoPopup')} />
      <DeleteAccountPopup testID={testId(SCREEN, 'DeleteAccountPopup')} />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  // Kept for what comes late, so that nothing moves; otherwise it sets the deletion apart.
  bonus: { minHeight: 92 },
});
