import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '../theme/style';
import { FormPage, type FormPageHandle } from './FormPage';
import { InfoBlockItem } from './InfoBlockItem';

interface LongFormProps {
  children: ReactNode;
  foot?: ReactNode;
  /** Names the `FieldPlace` that is to come into sight; each new record asks for that anew. */
  scrollTo?: { field: string };
  /** Stands at the top. */
  notice?: string;
  testID?: string;
}

const Scrolling = createContext<{
  wanted?: { field: string };
  reveal?: (place: HostInstance) => void;
}>({});

/** A form longer than the page, which leads to the field that needs a hand. */
export function LongForm({ children, foot, scrollTo, notice, testID }: LongFormProps) {
  const page = useRef<FormPageHandle>(null);
  const reveal = (place: HostInstance) => page.current?.reveal(place);
  return (
    <Scrolling value={{ wanted: scrollTo, reveal }}>
      <FormPage foot={foot} isLong ref={page} testID={testID}>
        {notice && (
          <View style={styles.notice}>
            <InfoBlockItem
              buttonText={notice}
              marginTop={0}
              testID={testId(testID, 'InfoBlockItem')}
            />
          </View>
        )}
        {children}
      </FormPage>
    </Scrolling>
  );
}

/** A main title that scrolls away with the form, where the keyboard would leave too little room. */
export const FormTitle = ({ children }: { children: string }) => (
  <TextStyled accessibilityRole="header" style={styles.title} title>
    {children}
  </TextStyled>
);

interface FieldPlaceProps {
  field: string;
  /** What comes up under the field must not stay behind the keyboard. */
  keepsInSight?: boolean;
  children: ReactNode;
}

/** A place of the form to which it can be scrolled. */
export function FieldPlace({ field, keepsInSight = false, children }: FieldPlaceProps) {
  const { wanted, reveal } = use(Scrolling);
  const place = useRef<View>(null);
  const show = useEffectEvent(() => place.current && reveal?.(place.current));
  // What was asked for before this place came has been done.
  const [earlier] = useState(wanted);
  useEffect(() => {
    if (wanted !== earlier && wanted?.field === field) show();
  }, [wanted, earlier, field]);
  return (
    <View
      collapsable={false}
      onLayout={() => keepsInSight && place.current && reveal?.(place.current)}
      ref={place}
      style={styles.place}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The notice brings margins of its own.
  notice: { marginHorizontal: -HORIZONTAL_PAGE_PADDING },
  // Where the frame's own title would stand.
  title: { marginTop: -8, fontFamily: fonts.KumraDisplaySerifWebSHORTbold },
  place: { gap: 16 },
});
