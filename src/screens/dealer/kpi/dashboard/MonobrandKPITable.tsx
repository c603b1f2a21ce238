/*
 * Lays out a table that scrolls both ways: a vertical FlashList lies inside a horizontal scroll
 * view and is given the full width of all columns. Column widths are computed first from the
 * screen and the longest figures, then shared by the heading and the rows. A single animated
 * offset follows the sideways scroll; it holds the name cells in place and fades the arrow that
 * tells of further columns. A press on a row reports its index in the data.
 */
import { FlashList } from '@shopify/flash-list';
import { createContext, type ReactNode, use, useState } from 'react';
import {
  Animated,
  Image,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import type { MonobrandKpiSection } from '../../model/kpi';
import { colorOf, figureOf, nameOf, roomFor } from './sections';

/**
 * The names' share of the table's width. The shadow strip is not part of it, as it lies over the
 * first figures.
 */
const NAME_WIDTH = 140;
/**
 * Free space after the last column, and also the distance over which the arrow for more columns
 * fades.
 */
const END_SPACE = 16;
/**
 * Serves the heading and the ordinary rows, bottom border included; the arrow takes one less to
 * leave that border visible.
 */
const ROW_HEIGHT = 40;
const SHADOW_WIDTH = 3;
const SHADOW = 'rgba(31, 34, 41, 0.06)';
/** A figure of eight digits takes this much. */
const FIGURE_WIDTH = 84;

/** The last column gives way to the one before it, whose millions would lie under the names. */
function columnWidth(column: number, shownWidth: number) {
  // What the screen has left beside the names, one figure and the end space: 150 on a width of
  // 390, 120 on 360, 80 on 320.
  const room = shownWidth - NAME_WIDTH - FIGURE_WIDTH - END_SPACE;
  // Places count from 0 without the KPI column, so the first four get 100. From the fifth on, the
  // room is used within 100 and 150: 360 gives 120, while the 80 of a 320 screen is raised to 100.
  return column < 4 ? 100 : Math.max(100, Math.min(150, room));
}

/**
 * Padding lies inside a cell's width, so it has to be added to the room a figure needs.
 */
const FIGURE_INDENT = 6;
const FIGURE_LETTER = 8;

/** The gateway's longest names stand in these rows. */
const isTall = (row: number) => row >= 7 && row <= 9;

/** How far beyond the screen rows are kept ready for a fling. */
const DRAW_DISTANCE = 1800;
/** In large type the texts grow as far as a row has room. */
const MOST_GROWTH = 1.15;

interface MonobrandKPITableProps {
  monobrandKPITableData: MonobrandKpiSection;
  onRowClick: (index: number) => void;
}

/**
 * A name and its values are one row of one list, so they cannot come apart. The whole table scrolls
 * sideways, and each name moves as far the other way.
 */
export function MonobrandKPITable({ monobrandKPITableData, onRowClick }: MonobrandKPITableProps) {
  // Made once and kept, so that the scroll event, the name cells and the arrow stay bound to the
  // same value through every render.
  const [offset] = useState(() => new Animated.Value(0));
  const shownWidth = useWindowDimensions().width;
  // The KPI column is left out because the fixed cells show the names. Each width starts from
  // columnWidth and grows to the longest figure in any row: if roomFor gives 110, a column of 100
  // becomes 116. Titles are not measured; they wrap to two lines.
  const columns = monobrandKPITableData.columns
    .filter(({ title }) => title !== 'KPI')
    .map((column, place) => ({
      ...column,
      width: monobrandKPITableData.data.reduce(
        (most, row) =>
          Math.max(most, FIGURE_INDENT + roomFor(figureOf(row[column.field]), FIGURE_LETTER)),
        columnWidth(place, shownWidth),
      ),
    }));
  // Matched to the columns by place, so both lists must keep the same order.
  const figureStyles = columns.map((column) => [styles.value, { width: column.width }]);
  // With four columns of 100 and one of 150 this is 140 + 16 + 550 = 706.
  const width = columns.reduce((sum, column) => sum + column.width, NAME_WIDTH + END_SPACE);

  // The scroll position is written straight into the offset without rendering the rows again;
  // outside the web the native driver does it. The inner view needs its explicit width, as the
  // list inside takes its width from there. Only the percent column gets a colour from its row.
  return (
    <View style={style.container}>
      <Animated.ScrollView
        bounces={false}
        contentContainerStyle={styles.content}
        horizontal
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
          useNativeDriver: Platform.OS !== 'web',
        })}
        overScrollMode="never"
        scrollEventThrottle={1}
        showsHorizontalScrollIndicator={false}
        style={style.container}
        testID="MonobrandKPITable"
      >
        <View style={[styles.content, { width }]}>
          <View style={styles.row}>
            <FixedCell offset={offset}>
              <TextStyled maxFontSizeMultiplier={MOST_GROWTH} style={styles.heading}>
                KPI
              </TextStyled>
            </FixedCell>
            {columns.map((column, place) => (
              <TextStyled
                key={place}
                maxFontSizeMultiplier={MOST_GROWTH}
                numberOfLines={2}
                style={[styles.value, styles.heading, { width: column.width }]}
              >
                {column.title}
              </TextStyled>
            ))}
          </View>
          <FlashList
            bounces={false}
            data={monobrandKPITableData.data}
            drawDistance={DRAW_DISTANCE}
            maintainVisibleContentPosition={{ disabled: true }}
            overScrollMode="never"
            renderItem={({ item, index }) => (
              <Row
                figures={columns.map(({ field }, place) => ({
                  text: figureOf(item[field]),
                  style: figureStyles[place],
                  color: field === 'percent' ? colorOf(item) : undefined,
                }))}
                isTall={isTall(index)}
                name={nameOf(item)}
                offset={offset}
                onPress={() => onRowClick(index)}
              />
            )}
            showsVerticalScrollIndicator={false}
            testID="MonobrandKPITableRows"
          />
        </View>
      </Animated.ScrollView>
      <MoreColumns hiddenWidth={width - shownWidth} offset={offset} />
    </View>
  );
}

/**
 * Everything a row shows is prepared by the table, with the figures in column order.
 */
interface RowProps {
  name: string;
  figures: { text: string; style: StyleProp<TextStyle>; color?: string }[];
  isTall: boolean;
  offset: Animated.Value;
  onPress: () => void;
}

/**
 * The default is never seen, as each NameText stands inside a Row, which provides its own value.
 */
const Name = createContext({ text: '', lines: 0 });

/** The name comes by a context: a row that is used again then leaves its moving cell alone. */
function Row({ name, figures, isTall, offset, onPress }: RowProps) {
  // A tall row is 58 high for three lines of 15, an ordinary one 40 for two. Even at the largest
  // growth of 1.15 these take 51.75 and 34.5, so both fit.
  return (
    <Name value={{ text: name, lines: isTall ? 3 : 2 }}>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.row, isTall && styles.tall, pressed && styles.pressed]}
      >
        <FixedCell offset={offset}>
          <NameText />
        </FixedCell>
        {figures.map(({ text, style, color }, place) => (
          <TextStyled
            key={place}
            maxFontSizeMultiplier={MOST_GROWTH}
            numberOfLines={2}
            style={color ? [style, { color }] : style}
          >
            {text}
          </TextStyled>
        ))}
      </Pressable>
    </Name>
  );
}

/**
 * Takes no props, so its element is the same for each row and only the context value differs.
 */
function NameText() {
  const { text, lines } = use(Name);
  return (
    <TextStyled maxFontSizeMultiplier={MOST_GROWTH} numberOfLines={lines} style={styles.name}>
      {text}
    </TextStyled>
  );
}

/**
 * When the table has scrolled by 100, the cell is moved 100 to the right and so stays at the
 * screen's left edge. Its white background and zIndex hide the figures that pass beneath it.
 */
const FixedCell = ({ offset, children }: { offset: Animated.Value; children: ReactNode }) => (
  <Animated.View style={[styles.fixed, { transform: [{ translateX: offset }] }]}>
    {children}
  </Animated.View>
);

/** Where the screen ends between two columns, nothing else would tell that more of them follow. */
function MoreColumns({ hiddenWidth, offset }: { hiddenWidth: number; offset: Animated.Value }) {
  // With a table of 706 on a screen of 390, 316 are hidden: the arrow is full up to an offset of
  // 284 and gone at 300, just when the last column is wholly in view. If no more than the end
  // space is hidden, it is invisible from the start.
  const opacity = offset.interpolate({
    inputRange: [hiddenWidth - 2 * END_SPACE, hiddenWidth - END_SPACE],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  // Lies over the rows but takes no touches, so the figures under it can still be pressed.
  return (
    <Animated.View aria-hidden style={[styles.more, { opacity }]} testID="MonobrandKPITableMore">
      <View style={styles.arrow}>
        <Image source={icons.ChevronRightBlackIcon} />
      </View>
      <View style={styles.edge} />
    </Animated.View>
  );
}

/**
 * The fixed cell is wider than the names by its shadow and takes the same amount back with a
 * negative margin, so the first column still begins at 140.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    borderBottomWidth: 1,
    borderColor: colors.verySlightBlue,
  },
  tall: { height: 58 },
  pressed: { backgroundColor: colors.lightGray3 },
  fixed: {
    zIndex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    width: NAME_WIDTH + SHADOW_WIDTH,
    marginRight: -SHADOW_WIDTH,
    paddingLeft: HORIZONTAL_PAGE_PADDING,
    paddingRight: 4,
    // A strip, as a blurred shadow in each row would show its seams and slow the list.
    borderRightWidth: SHADOW_WIDTH,
    borderColor: SHADOW,
    backgroundColor: colors.white,
  },
  more: { position: 'absolute', top: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  arrow: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: ROW_HEIGHT - 1,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  edge: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: SHADOW_WIDTH,
    backgroundColor: SHADOW,
  },
  heading: { fontSize: 12, color: colors.darkGray },
  name: { fontSize: 12, lineHeight: 15 },
  value: { paddingLeft: FIGURE_INDENT, fontSize: 14, lineHeight: 16, textAlign: 'right' },
});
