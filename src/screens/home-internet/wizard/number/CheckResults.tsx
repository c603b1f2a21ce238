/*
 * Translates the statuses of the subscriber checks into notices. The customer check comes first,
 * and the tariff and personal data notices appear only once it has confirmed a subscriber. A
 * message from saving is shown either in place of all this or beneath it, depending on which check
 * failed.
 */
import { Notice } from '../frame/Notice';
import { CheckStatus, type Checks } from './subscriberChecks';

const MsisdnScreenText = {
  KmrCustomer: 'Клиент является абонентом Kumra',
  NotKmrCustomer: 'Клиент не является абонентом Kumra',
  CustomerError: 'Ошибка получении информации по номеру',
  TariffOk: 'Подключение доступно для тарифного плана',
  TariffFail: 'Подключение недоступно для тарифного плана',
  TariffError: 'Ошибка проверки тарифа',
  PersonalDataOk: 'Паспортные данные будут заполнены автоматически',
  PersonalDataFail: 'Паспортные данные отсутствуют или требуют корректировки',
  PerformError: 'Ошибка при проверке персональных данных',
};

interface TextInfoProps {
  check?: CheckStatus;
  textOk: string;
  textFail: string;
  textError?: string;
}

function TextInfo({ check, textOk, textFail, textError }: TextInfoProps) {
  // A check without a result yet leaves no trace on the page.
  if (check === undefined) return null;
  if (check === CheckStatus.Ok) return <Notice tone="good" text={textOk} />;
  // A status that is neither Ok nor Fail takes textError, which is optional because one caller
  // cannot get here with an error.
  return <Notice tone="bad" text={check === CheckStatus.Fail ? textFail : textError} />;
}

export interface CheckResultsProps {
  checks: Checks;
  isCheckOk: boolean;
  saveMessage?: string;
}

export function CheckResults({ checks, isCheckOk, saveMessage }: CheckResultsProps) {
  const isSubscriber = checks.isKmrCustomer === CheckStatus.Ok;
  // An error in the personal data check replaces all the other notices. It also means that the
  // personal data TextInfo below needs no textError. An empty saveMessage falls back to the
  // general text.
  if (isSubscriber && checks.isPersonalDataOk === CheckStatus.Error) {
    return <Notice tone="bad" text={saveMessage || MsisdnScreenText.PerformError} />;
  }
  return (
    <>
      <TextInfo
        check={checks.isKmrCustomer}
        textError={MsisdnScreenText.CustomerError}
        textFail={MsisdnScreenText.NotKmrCustomer}
        textOk={MsisdnScreenText.KmrCustomer}
      />
      {isSubscriber && (
        <>
          <TextInfo
            check={checks.isTariffOk}
            textError={MsisdnScreenText.TariffError}
            textFail={MsisdnScreenText.TariffFail}
            textOk={MsisdnScreenText.TariffOk}
          />
          <TextInfo
            check={checks.isPersonalDataOk}
            textFail={MsisdnScreenText.PersonalDataFail}
            textOk={MsisdnScreenText.PersonalDataOk}
          />
        </>
      )}
      {isCheckOk && saveMessage ? <Notice tone="bad" text={saveMessage} /> : null}
    </>
  );
}
