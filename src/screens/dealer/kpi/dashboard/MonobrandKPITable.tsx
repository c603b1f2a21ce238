import { FlashList } from '@shopify/flash-list';
import { type ReactNode, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import type { MonobrandKpiSection } from '../../model/kpi';
import { colorOf, figureOf, nameOf } from './sections';

const NAME_WIDTH = 140;
const END_SPACE = 16;
const widthOf = (column: number) => (column < 4 ? 100 : 150);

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
  const [offset] = useState(() => new Animated.Value(0));
  const columns = monobrandKPITableData.columns.filter(({ title }) => title !== 'KPI');
  const width = columns.reduce((sum, _, place) => sum + widthOf(place), NAME_WIDTH + END_SPACE);

  return (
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
          {columns.map(({ title }, place) => (
            <TextStyled
              key={place}
              maxFontSizeMultiplier={MOST_GROWTH}
              numberOfLines={2}
              style={[styles.value, styles.heading, { width: widthOf(place) }]}
            >
              {title}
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
            <Pressable
              accessibilityRole="button"
              onPress={() => onRowClick(index)}
              style={({ pressed }) => [
                styles.row,
                isTall(index) && styles.tall,
                pressed && styles.pressed,
              ]}
            >
              <FixedCell offset={offset}>
                <TextStyled
                  maxFontSizeMultiplier={MOST_GROWTH}
                  numberOfLines={isTall(index) ? 3 : 2}
                  style={styles.name}
                >
                  {nameOf(item)}
                </TextStyled>
              </FixedCell>
              {columns.map(({ field }, place) => (
                <TextStyled
                  key={place}
                  maxFontSizeMultiplier={MOST_GROWTH}
                  numberOfLines={2}
                  style={[
                    styles.value,
                    {
                      width: widthOf(place),
                      color: (field === 'percent' && colorOf(item)) || colors.black,
                    },
                  ]}
                >
                  {figureOf(item[field])}
                </TextStyled>
              ))}
            </Pressable>
          )}
          showsVerticalScrollIndicator={false}
          testID="MonobrandKPITableRows"
        />
      </View>
    </Animated.ScrollView>
  );
}

const FixedCell = ({ offset, children }: { offset: Animated.Value; children: ReactNode }) => (
  <Animated.View style={[styles.fixed, { transform: [{ translateX: offset }] }]}>
    {children}
    <View style={styles.shadow} />
  </Animated.View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    borderBottomWidth: 1,
    borderColor: colors.verySlightBlue,
  },
  tall: { height: 58 },
  pressed: { backgroundColor: colors.lightGray3 },
  fixed: {
    zIndex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    width: NAME_WIDTH,
    paddingLeft: HORIZONTAL_PAGE_PADDING,
    paddingRight: 4,
    backgroundColor: colors.white,
  },
  // A strip, as a blurred shadow in each row would show its seams and slow the list.
  shadow: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: -3,
    width: 3,
    backgroundColor: 'rgba(31, 34, 41, 0.06)',
  },
  heading: { fontSize: 12, color: colors.darkGray },
  name: { fontSize: 12, lineHeight: 15 },
  value: { paddingLeft: 6, fontSize: 14, lineHeight: 16, textAlign: 'right' },
});
