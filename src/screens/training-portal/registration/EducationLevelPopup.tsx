import { Image, Pressable, StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { TextStyled } from '@/components/text/TextStyled';
import { EDUCATION_LEVELS_ENUM } from './application';

const LEVELS = Object.entries(EDUCATION_LEVELS_ENUM);

export const educationText = (chosen?: number) => LEVELS.find(([, level]) => level === chosen)?.[0];

interface EducationLevelPopupProps {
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
          <Pressable
            accessibilityRole="radio"
            aria-checked={level === educationLevel}
            key={level}
            onPress={() => {
              setEducationLevel(level);
              dispatch(hidePopupAction());
            }}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <TextStyled style={styles.title}>{title}</TextStyled>
            {level === educationLevel && <Image source={icons.SelectIcon} />}
          </Pressable>
        ))}
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  rows: { paddingTop: 8, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: 16 },
  pressed: { opacity: 0.4 },
  title: { flex: 1 },
});
