/*
 * Shows the slides side by side in a paging scroll view and leaves when the last one is finished
 * or the cross is pressed. The route's raw list is read by a shape and sorted, and each slide's
 * button calls goOn with its place. A button scrolls to the next slide or, on the last, follows
 * the slide's path or closes. Scroll events end in settle, which keeps the dots in step and
 * reports swipes; a shared flag tells it which movements came from a button.
 */
import { useEffect, useRef, useState } from 'react';
import {
  Image,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { appendTokenToRequestHeaders, type Headers } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { byName, reset } from '@/app/navigation/navigationService';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Dots } from '@/components/progress/Dots';
import { log } from '@/platform/log';
import { asItCame, dictionary, json, list, needed, record, text } from '@/platform/shapes';
import { type VersionChange, VersionChangesItem, versionChange } from './VersionChangesItem';

interface VersionChangesParams {
  /**
   * Unknown, because it is read by a shape at each render; what is no list gives no slides.
   */
  versionChanges?: unknown;
  onClose?: () => void;
}

/** Follows a slide's path: the first route replaces what is shown, the others go on from there. */
function follow(path: string) {
  const way = json(record({ url: needed(text), params: dictionary(asItCame) }))(path);
  if (!way) return log.warn("A slide's path cannot be followed");
  // 'MainScreen/News' gives 'MainScreen' to reset to and ['News'] to open after it.
  const [first = '', ...others] = way.url.split('/');
  byName.reset(first);
  // The timers run after the present code has finished, so the reset is asked for first. Every
  // further route gets the same params.
  for (const name of others) setTimeout(() => byName.navigate(name, way.params));
}

/** Presents what is new in a version, a slide at a time. */
export function VersionChangesScreen({ route }: { route: { params?: VersionChangesParams } }) {
  const { versionChanges, onClose } = route.params ?? {};
  const { width } = useWindowDimensions();
  const pager = useRef<ScrollView>(null);
  // A ref and not state: the scroll handlers must see the change at once, without waiting for a
  // render.
  const isMovedByButton = useRef(false);
  const [index, setIndex] = useState(0);
  const [headers, setHeaders] = useState<Headers>({});

  useEffect(() => {
    appendTokenToRequestHeaders().then(setHeaders);
  }, []);

  const slides = (list(versionChange)(versionChanges) ?? []).sort(
    (one, other) => one.outputOrder - other.outputOrder,
  );

  const close = () => {
    onClose?.();
    reset('MainScreen');
  };

  const goOn = ({ path }: VersionChange, place: number) => {
    // Of three slides, place 2 is the last: it reports the finish and doesn't scroll.
    const isLast = place === slides.length - 1;
    trackEvent('Whats_new', isLast ? 'action_button_finish_tap' : 'action_button_next_tap');
    if (!isLast) {
      // Set before the scroll starts, so that settle doesn't report the arrival as a swipe.
      isMovedByButton.current = true;
      // A browser stops the movement when the pressed button changes its look in the same moment.
      requestAnimationFrame(() => pager.current?.scrollTo({ x: (place + 1) * width }));
      // Android does not tell of the end of a movement that no finger made.
      if (Platform.OS === 'android') {
        // What settle would have done is done here; a flag left standing would hide the next real
        // swipe.
        setIndex(place + 1);
        isMovedByButton.current = false;
      }
    } else if (path) follow(path);
    else close();
  };

  const settle = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Rounding evens out fractions of a pixel: 779.6 at a width of 390 is page 2.
    const page = Math.round(nativeEvent.contentOffset.x / width);
    if (!isMovedByButton.current && page !== index) {
      trackEvent('Whats_new', page > index ? 'swipe_right' : 'swipe_left');
    }
    // Each settled movement uses up the flag, so the next one counts as a swipe unless a button
    // sets it again.
    isMovedByButton.current = false;
    setIndex(page);
  };

  // A browser does not tell when a movement has ended; it has once another page stands in its place.
  const settleOnPage = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = event.nativeEvent.contentOffset;
    // At a width of 400, an offset of 600 leaves 200 and is still on its way, while 800 leaves 0
    // and is page 2. The comparison with index keeps further events on the same page from settling
    // again.
    if (x % width < 1 && Math.round(x / width) !== index) settle(event);
  };

  return (
    <ScreenWrapper
      disableTouchable
      hideBackButton
      right={
        <Pressable
          accessibilityLabel="Закрыть"
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => {
            trackEvent('Whats_new', 'close');
            close();
          }}
        >
          <Image source={icons.CloseBlackIcon} />
        </Pressable>
      }
      testID="VersionChangesScreen"
    >
      <ScrollView
        horizontal
        onMomentumScrollEnd={settle}
        onScroll={Platform.OS === 'web' ? settleOnPage : undefined}
        pagingEnabled
        ref={pager}
        scrollEventThrottle={50}
        showsHorizontalScrollIndicator={false}
        style={styles.pager}
        testID="VersionChangesPager"
      >
        {slides.map((slide, place) => (
          <VersionChangesItem
            change={slide}
            headers={headers}
            key={slide.outputOrder}
            onPress={() => goOn(slide, place)}
          />
        ))}
      </ScrollView>
      <Dots dotsCount={slides.length} selectedDot={index} />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1, backgroundColor: colors.white },
});
