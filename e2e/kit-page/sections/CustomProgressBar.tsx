/*
 * Shows the progress bar growing, overfull, with a total of zero, and in other colours without
 * animation. The growing bar is driven by a button that adds two hours, which makes the change
 * between two values visible; the others have fixed values. 9 of 8 and 0 of 0 are the edge cases,
 * a share above one and a division by zero.
 */
import { useState } from 'react';
import { colors } from '@/app/config/colors';
import { Button } from '@/components/buttons/Button';
import { CustomProgressBar } from '@/components/progress/CustomProgressBar';
import { State, States } from '../States';

export default function CustomProgressBarSection() {
  // Nothing caps the value: from 2 of 8, a quarter, three presses fill the bar and a fourth makes
  // it 10 of 8.
  const [hours, setHours] = useState(2);
  return (
    <States>
      <State name="Grows">
        <CustomProgressBar
          currentProgress={hours}
          showUnderProgressValue
          totalValue={8}
          underProgressValue={`Прошло ${hours} ч из 8`}
        />
        <Button buttonStyle={{ marginTop: 16 }} onPress={() => setHours(hours + 2)} title="+ 2 ч" />
      </State>
      <State name="Full">
        <CustomProgressBar currentProgress={9} totalValue={8} />
      </State>
      <State name="Nothing of nothing">
        <CustomProgressBar currentProgress={0} totalValue={0} />
      </State>
      <State name="Own colours, at once">
        <CustomProgressBar
          activeColor={colors.green}
          backgroundColor={colors.lightBlueBG}
          currentProgress={3}
          totalValue={8}
          useAnimatePercentage={false}
        />
      </State>
    </States>
  );
}
