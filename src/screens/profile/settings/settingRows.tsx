/*
 * Builds the ordered list of settings as plain data: text, drawing and what a press does. The
 * caller's facts fill in the outlet code, set the state of the biometry row and decide whether
 * that row and the promo codes are there at all. Nothing is kept between calls, so a changed fact
 * shows only once the list is built again.
 */
import type { ReactElement } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { navigate } from '@/app/navigation/navigationService';
import { getConfig } from '@/app/store/activeConfig';
import {
  FingerPrintSvg,
  LocationSvg,
  LockSvg,
  PassportSvg,
  PromoCodeSvg,
  QuestionMarkSvg,
  VersionIconSvg,
} from '@/components/pictures/drawings';
import { log } from '@/platform/log';
import { otherApps } from '@/platform/otherApps';

interface Setting {
  id: string;
  title: string;
  icon: ReactElement;
  /**
   * Left out, it counts as offered.
   */
  isOffered?: boolean;
  /**
   * Given for the biometry row alone; `SettingRow` draws a switch as soon as this is defined, even
   * when false.
   */
  isOn?: boolean;
  action?: () => void;
}

interface SettingFacts {
  outletCode?: string;
  hasSensor: boolean;
  hasPromoCodes: boolean;
  isBiometryOn: boolean;
  toggleBiometry: () => void;
}

/**
 * The link is read from the config at the press, not when the list is built. A failed opening is
 * only logged.
 */
function openPrivacyPolicy() {
  otherApps
    .open(getConfig().privacyPolicyLink)
    .catch((error) => log.warn('The privacy policy cannot be opened', error));
}

/**
 * What the settings offer to this seller. The navigation service leads to the screens, because the
 * settings are also open beside the stack that has them.
 */
export function settingRows({
  outletCode = '',
  hasSensor,
  hasPromoCodes,
  isBiometryOn,
  toggleBiometry,
}: SettingFacts): Setting[] {
  const rows: Setting[] = [
    {
      id: '1',
      title: `Торговая точка ${outletCode}`,
      icon: <LocationSvg />,
      action: () => {
        trackEvent('Profile', 'outlet_tap');
        navigate('ChangeOutletScreen', { outletCode, fromPersonal: true });
      },
    },
    {
      id: '2',
      title: 'Твои данные',
      icon: <PassportSvg />,
      action: () => {
        trackEvent('Profile', 'change_personal_data_tap');
        navigate('ChangePersonalDataScreen');
      },
    },
    {
      id: '3',
      title: 'Изменить код доступа',
      icon: <LockSvg />,
      action: () => {
        trackEvent('Profile', 'change_pincode_tap');
        navigate('ConfirmCurrentPinScreen');
      },
    },
    {
      id: '4',
      title: 'Вход по биометрии',
      icon: <FingerPrintSvg />,
      isOffered: hasSensor,
      isOn: isBiometryOn,
      action: toggleBiometry,
    },
    {
      id: '5',
      title: 'Промокоды',
      icon: <PromoCodeSvg />,
      isOffered: hasPromoCodes,
      action: () => navigate('PromocodeScreen'),
    },
    {
      id: '6',
      title: 'Политика конфиденциальности',
      icon: <QuestionMarkSvg />,
      action: openPrivacyPolicy,
    },
    {
      id: '7',
      title: `Версия приложения: ${getConfig().appVersion}`,
      icon: <VersionIconSvg />,
    },
  ];
  // The default turns a missing `isOffered` into true. With `hasSensor` false and `hasPromoCodes`
  // true six of the seven rows remain, in the same order and with their own ids: the promo codes
  // stay '5'.
  return rows.filter(({ isOffered = true }) => isOffered);
}
