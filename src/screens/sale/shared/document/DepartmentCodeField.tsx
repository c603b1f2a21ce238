import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FieldPlace } from '@/components/page/LongForm';
import { testId } from '@/components/testId';
import { log } from '@/platform/log';
import { DepartmentCodeHints } from './DepartmentCodeHints';

interface DepartmentCodeFieldProps {
  /** The digits, without the dash. */
  code: string;
  onChange: (digits: string) => void;
  /** While it holds, the departments of the code are asked for, once, and offered. */
  canRenderDepartmentsHints: boolean;
  onSelectDepartmentCodeHint: (title: string) => void;
  /** None of the offered ones is right. */
  onManualEntry?: () => void;
  onFocus?: () => void;
  isError?: boolean;
  isMnp?: boolean;
  testID?: string;
}

async function departmentsOf(code: string) {
  try {
    const { resultType, resultBody = [] } = await apiCatalogue.simcard.fetchDepartmentHints(code);
    return resultType === 'OK' ? resultBody.flatMap(({ title }) => title || []) : [];
  } catch {
    log.warn('The departments of a code are not known');
    return [];
  }
}

/** The code of the department that issued a passport, and under it the departments that have it. */
export function DepartmentCodeField({
  code,
  onChange,
  canRenderDepartmentsHints,
  onSelectDepartmentCodeHint,
  onManualEntry,
  onFocus,
  isError,
  isMnp,
  testID,
}: DepartmentCodeFieldProps) {
  const askedCode = canRenderDepartmentsHints ? code : undefined;
  const [offered, setOffered] = useState<string[]>();
  // After a scan the form is read from its top, and the offer waits its turn.
  const [isTyped, setTyped] = useState(false);
  useEffect(() => {
    if (!askedCode) return;
    let isWanted = true;
    // The offer would lie under it.
    Keyboard.dismiss();
    departmentsOf(askedCode).then((titles) => isWanted && setOffered(titles));
    return () => {
      isWanted = false;
      setOffered(undefined);
    };
  }, [askedCode]);

  return (
    <FieldPlace field="documentIssuedFromCode" keepsInSight={isTyped}>
      <TextInputDynamic
        fieldTitle="Код подразделения"
        isError={isError}
        isLoading={Boolean(askedCode) && !offered}
        mask="[000]-[000]"
        onChangeText={(digits) => {
          setTyped(true);
          onChange(digits);
        }}
        onFocus={onFocus}
        showClear={!askedCode || Boolean(offered)}
        testID={testID}
        value={code}
      />
      {askedCode && offered?.length ? (
        <DepartmentCodeHints
          isMnp={isMnp}
          onRefuse={() => {
            setOffered([]);
            onManualEntry?.();
          }}
          onSelect={(title) => {
            setOffered([]);
            onSelectDepartmentCodeHint(title);
          }}
          testID={testId(testID, 'DepartmentCodeHints')}
          titles={offered}
        />
      ) : null}
    </FieldPlace>
  );
}
