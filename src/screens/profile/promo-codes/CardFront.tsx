import { HeaderButton } from '@/components/page/HeaderButton';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { CardFace, type CardFaceProps } from './CardFace';
import { validityOf } from './promocodeTexts';

/** The face that a card shows first tells how long the code is good. */
export const CardFront = ({ onPressInfo, ...face }: CardFaceProps) => (
  <CardFace
    {...face}
    copyIcon={icons.CopyIcon}
    corner={
      <HeaderButton
        accessibilityLabel="За что получен промокод"
        icon={icons.InfoIcon}
        onPress={onPressInfo}
        reach={10}
        testID={testId(face.testID, 'InfoButton')}
      />
    }
    lines={validityOf(face.item)}
  />
);
