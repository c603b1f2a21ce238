/*
 * Picks the one button that a shift's card offers and hands the tap to the steps in `shiftSteps`.
 * The choice rests on the roles of the user, the flags of the `wfm` slice and the shift itself.
 * For a current shift the order matters: a due confirmation of the location comes first, then the
 * start, then the end. Being mounted for a current shift also sets off the location check.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { checkPermission } from '@/api/tokenClaims';
import { useAppSelector } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { type WorkShift, WorkTimeFactType } from '../model/workShift';
import {
  checkLocationConfirm,
  sendEmployeeCoordinates,
  updateWorkTimeActivity,
} from '../shiftSteps';

const WfmPermissions = { WorkTimeActivityFactAdd: 'WFM:WorkTimeActivityFactAdd' } as const;

const useWfmPermission = (code: string) =>
  useAppSelector(({ persist }) => checkPermission(persist.wfmUserRoles, code));

interface ShiftActionsButtonsProps {
  shift: WorkShift;
  isCurrentShift: boolean;
  /** The next shift may be begun now. */
  activeNextShiftAction: boolean;
}

/** The one thing, if any, that the seller can do with a shift now. */
export function ShiftActionsButtons({
  shift,
  isCurrentShift,
  activeNextShiftAction,
}: ShiftActionsButtonsProps) {
  const mayAddFacts = useWfmPermission(WfmPermissions.WorkTimeActivityFactAdd);
  const isConfirmationDue = useAppSelector(({ wfm }) => wfm.buttonOn);
  const isLocked = useAppSelector(({ wfm }) => wfm.isProcessUpdateWorkActivity);
  const { workShiftId } = shift;

  // The card renders again as time passes, but the check depends on the id alone and repeats only
  // for another shift or a new mount.
  useEffect(() => {
    if (isCurrentShift && workShiftId) checkLocationConfirm(workShiftId);
  }, [isCurrentShift, workShiftId]);

  // The lock comes from the store and holds for the confirmation button too, so no second step can
  // be tapped while one is being processed.
  const factButton = (title: string, kind: WorkTimeFactType) => (
    <Button
      buttonStyle={styles.button}
      disabled={isLocked}
      onPress={() => updateWorkTimeActivity(kind, shift)}
      title={title}
    />
  );

  // Where a condition fails, the chain gives false, which React renders as nothing.
  if (!isCurrentShift) {
    return (
      mayAddFacts && activeNextShiftAction && factButton('Приступить', WorkTimeFactType.StartShift)
    );
  }
  // While a confirmation is due, neither start nor end is offered, even if the button renders
  // nothing for want of an open check.
  if (isConfirmationDue) return <ConfirmLocationButton isLocked={isLocked} />;
  // A current shift that is still marked as a plan can be started; without that mark it can be
  // ended.
  if (shift.isCurrentWorkShiftsPlan) return factButton('Начать смену', WorkTimeFactType.StartShift);
  return mayAddFacts && factButton('Закончить смену', WorkTimeFactType.EndShift);
}

function ConfirmLocationButton({ isLocked }: { isLocked: boolean }) {
  const hasOpenCheck = useAppSelector(({ wfm }) => wfm.sessionId !== '');
  if (!hasOpenCheck) return null;
  return (
    <ButtonOneTap
      buttonStyle={[styles.button, styles.confirmation]}
      disabled={isLocked}
      onPress={sendEmployeeCoordinates}
      title="Подтвердить местоположение"
      type="blackStroke"
    />
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', marginBottom: 0 },
  confirmation: { marginTop: 5, paddingHorizontal: 20 },
});
