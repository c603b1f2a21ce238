/*
 * Shows the code pad with its owner's part of the work: keeping the digits, judging a full code
 * and starting afresh after a wrong one. The pad reports presses and completion, and this
 * component answers with a new `code` and error flag.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { PinComponent } from '@/components/code-pad/PinComponent';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';

/** Takes 1234 for the right code. */
export default function PinSection() {
  const [code, setCode] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [isRight, setRight] = useState(false);
  return (
    <View style={{ flex: 1, backgroundColor: colors.white }}>
      <PinComponent
        bottomLeftButton={<Image source={icons.FingerprintIcon} />}
        code={code}
        isErrorOccurred={isWrong}
        onBottomLeftButtonPress={() => setCode('')}
        onDeleteButtonPress={() => {
          // After a wrong code one press clears everything; otherwise it takes off the last digit,
          // so 123 becomes 12.
          setCode(isWrong ? '' : code.slice(0, -1));
          setWrong(false);
        }}
        onNumButtonPress={(digit) => {
          // After a wrong code the digit begins a new one: 1235 followed by 7 gives 7, not 12357.
          setCode(isWrong ? digit : code + digit);
          setWrong(false);
        }}
        pinInputCompletedAction={() => {
          // Compares the `code` of the current render, so the pad has to report completion after
          // the last digit has been stored.
          setWrong(code !== '1234');
          setRight(code === '1234');
        }}
      />
      {isRight && <TextStyled>Код верный</TextStyled>}
    </View>
  );
}
