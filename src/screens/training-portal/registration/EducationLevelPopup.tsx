/*
 * Offers the education levels in a popup and translates a level back into its title. The chosen
 * level is held by the caller: a tap reports it through setEducationLevel and then closes the
 * popup.
 */
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { OptionRow } from '@/components/controls/OptionRow';
import { Popup } from '@/components/popups/Popup';
import { TextStyled } from '@/components/text/TextStyled';
import { EDUCATION_LEVELS_ENUM } from './application';

/**
 * Pairs of title and level; the rows and educationText both read them, so the two cannot differ.
 */
const LEVELS = Object.entries(EDUCATION_LEVELS_ENUM);

/**
 * Gives undefined when nothing is chosen or the level is not in the list.
 */
export const educationText = (chosen?: number) => LEVELS.find(([, level]) => level === chosen)?.[0];

interface EducationLevelPopupProps {
  /**
   * While this is undefined, no row appears as chosen.
   */
  educationLevel?: number;
  setEducationLevel: (level: number) => void;
  testID?: string;
}

export function EducationLevelPopup({
  educationLevel,
  setEducationLevel,
  testID,
}: EducationLevelPopupProps) {
  const dispatch = useAppDispatch();
  return (
    <Popup name={POPUP_NAMES.QIV_EDUCATION_LEVEL} testID={testID} title="Образование">
      <View style={styles.rows}>
        {LEVELS.map(([title, level]) => (
          <OptionRow
            isChosen={level === educationLevel}
            key={level}
            onPress={() => {
              setEducationLevel(level);
              dispatch(hidePopupAction());
            }}
            style={styles.row}
          >
            <TextStyled>{title}</TextStyled>
          </OptionRow>
        ))}
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  rows: { paddingTop: 8, paddingBottom: 16 },
  row: { minHeight: 52, paddingHorizontal: 16 },
});
