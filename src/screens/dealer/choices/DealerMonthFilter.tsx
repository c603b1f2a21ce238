import { useEffect, useEffectEvent, useState } from 'react';
import { readDate } from '@/app/config/dateTexts';
import { type MonthStep, MonthSteppers } from '@/components/pickers/MonthFilter';
import { monthSteps } from './monthSteps';

interface DealerMonthFilterProps {
  /** The first and the last date of the range; a missing end is the present. */
  dateParameters?: { fromDate?: string; toDate?: string };
  /** Without it the stepper opens at the end of the range. */
  initialDate?: Date;
  /** Told at first and after every step. Only the month of the date counts. */
  onChangeSelectedDate: (date: Date) => void;
  sendMetric?: (step: MonthStep) => void;
  testID?: string;
}

/** Steps through the months of a range. */
export function DealerMonthFilter({
  dateParameters,
  initialDate,
  onChangeSelectedDate,
  sendMetric,
  testID,
}: DealerMonthFilterProps) {
  const [present] = useState(() => new Date());
  const from = readDate(dateParameters?.fromDate) ?? present;
  const to = readDate(dateParameters?.toDate) ?? present;
  const [selected, setSelected] = useState(initialDate ?? to);

  const reportFirst = useEffectEvent(() => onChangeSelectedDate(selected));
  useEffect(() => {
    reportFirst();
  }, []);

  return (
    <MonthSteppers
      onStep={(date, step) => {
        setSelected(date);
        onChangeSelectedDate(date);
        sendMetric?.(step);
      }}
      selected={selected}
      steps={monthSteps(selected, from, to)}
      testID={testID}
    />
  );
}
