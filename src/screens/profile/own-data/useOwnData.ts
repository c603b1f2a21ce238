import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';
import { emailOf, isEmailWrong } from '@/components/fields/email';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { type OwnData, saveOwnData } from './saveOwnData';

/** The seller's own data while they are changed, up to their saving. */
export function useOwnData() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const profile = useAppSelector(({ user }) => user.userProfile);
  const isOutletChecked = useAppSelector(({ user }) => user.outletChecked);
  const emailField = useRef<FieldHandle>(null);
  const [isWrong, setWrong] = useState(false);

  // What isn't touched follows the profile, which may come late.
  const [changes, setChanges] = useState<Partial<OwnData>>({});
  const email = changes.email ?? profile.email ?? '';
  const phoneNumberBonus = changes.phoneNumberBonus ?? profile.phoneNumberBonus ?? '';
  /** For the button, which would otherwise be drawn anew at every key. */
  const latest = useRef<OwnData>({ email, phoneNumberBonus });
  useEffect(() => {
    latest.current = { email, phoneNumberBonus };
  }, [email, phoneNumberBonus]);

  // A photo that was chosen here stays until it is saved; one from an earlier visit does not.
  const { userPhotoUuid } = profile;
  useEffect(() => {
    if (userPhotoUuid) dispatch(savePhotoAction(userPhotoUuid));
  }, [userPhotoUuid, dispatch]);

  const changeEmail = (text: string) => {
    setWrong(false);
    setChanges((known) => ({ ...known, email: emailOf(text) }));
  };
  const changeBonusNumber = (number: string) =>
    setChanges((known) => ({ ...known, phoneNumberBonus: number }));

  const save = async () => {
    const isMalformed = isEmailWrong(latest.current.email);
    setWrong(isMalformed);
    if (isMalformed) return emailField.current?.focus();
    Keyboard.dismiss();
    const isSaved = await saveOwnData(latest.current);
    if (isSaved && navigation.isFocused()) navigation.goBack();
  };

  return {
    profile,
    email,
    isEmailWrong: isWrong,
    emailField,
    changeEmail,
    phoneNumberBonus,
    changeBonusNumber,
    /** Without a profile the save would empty the one at the back end. */
    canSave: isOutletChecked && Boolean(profile.userId),
    save,
  };
}
