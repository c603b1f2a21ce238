import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type HostInstance, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { HORIZONTAL_PAGE_PADDING } from '../theme/style';

export interface FormPageHandle {
  /** Scrolls a part of the content into sight. */
  reveal(part: HostInstance): void;
}

interface FormPageProps {
  ref?: Ref<FormPageHandle>;
  children: ReactNode;
  /** The buttons that lead on: always in sight, above the keyboard and under the thumb. */
  foot?: ReactNode;
  /** A long form keeps the keyboard while fields are looked for, until it is dragged. */
  isLong?: boolean;
  testID?: string;
}

const SPACE = 16;
/** What lay above the page comes down far enough to be read under a message. */
const SPACE_FOR_MESSAGE = 72;

/** The content of a screen with fields, inside its `ScreenWrapper`. */
export function FormPage({ ref, children, foot, isLong = false, testID }: FormPageProps) {
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const fieldInUse = useRef<HostInstance>(undefined);

  /** The keyboard takes its room from the page, and what comes up late moves the rest down. */
  const keepInSight = (animated: boolean, part?: HostInstance) => {
    const seen = page.current?.getNativeScrollRef()?.getBoundingClientRect();
    const whole = content.current?.getBoundingClientRect();
    const field = (part ?? fieldInUse.current)?.getBoundingClientRect();
    if (!seen || !whole || !field) return;
    // Of a part that is higher than the page the top is shown; of a field, where the typing goes on.
    const room = part ? field.top - SPACE - seen.top : Number.POSITIVE_INFINITY;
    const below = Math.min(field.bottom + SPACE - seen.bottom, room);
    const isAbove = field.top < seen.top + SPACE;
    if (!isAbove && below <= 0) return;
    const way = isAbove ? field.top - SPACE_FOR_MESSAGE - seen.top : below;
    page.current?.scrollTo({ y: Math.max(seen.top - whole.top + way, 0), animated });
  };
  const reveal = (part: HostInstance) => {
    // What has the focus elsewhere would pull the page back as soon as a message makes it longer.
    if (fieldInUse.current && !part.contains(fieldInUse.current)) fieldInUse.current = undefined;
    keepInSight(true, part);
  };
  useImperativeHandle(ref, () => ({ reveal }));

  return (
    <>
      <ScrollView
        alwaysBounceVertical={false}
        // In a browser any scrolling would count as a drag, also that towards a field.
        keyboardDismissMode={isLong && Platform.OS !== 'web' ? 'on-drag' : 'none'}
        keyboardShouldPersistTaps={isLong ? 'always' : 'handled'}
        onLayout={() => keepInSight(true)}
        ref={page}
        style={styles.page}
        testID={testID}
      >
        <View
          onBlur={() => {
            fieldInUse.current = undefined;
          }}
          onFocus={({ target }) => {
            fieldInUse.current = target;
            keepInSight(true);
          }}
          onLayout={() => keepInSight(false)}
          ref={content}
          style={styles.content}
        >
          {children}
        </View>
      </ScrollView>
      {foot && <View style={styles.foot}>{foot}</View>}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    gap: SPACE,
    paddingTop: 8,
    paddingBottom: 16,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  foot: { alignItems: 'center', paddingTop: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
