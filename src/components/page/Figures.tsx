/*
 * Draws the parts of a block that sums something up: a title line, a grey panel, and rows of
 * caption and value. The parts hold no state and do not refer to each other; whoever builds the
 * block nests them, for instance a MoreLink as the child of a BlockHeader.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ChevronRightSvg } from '../pictures/drawings';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';

interface BlockHeaderProps {
  title: string;
  /** Stands at the right. */
  children?: ReactNode;
}

/**
 * The bare title on TextStyled is a flag; the words themselves go in as its child.
 */
export const BlockHeader = ({ title, children }: BlockHeaderProps) => (
  <View style={styles.header}>
    <TextStyled accessibilityRole="header" title>
      {title}
    </TextStyled>
    {children}
  </View>
);

/** The ground on which a block's figures stand. */
export const FiguresPanel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>{children}</View>
);

interface FigureProps {
  caption: string;
  /**
   * May be left out: the row then keeps its caption and its least height. A 0 is handed on as it
   * is, not taken for a missing value.
   */
  value?: number | string;
  testID?: string;
}

/** What was counted, and how much of it. */
export const Figure = ({ caption, value, testID }: FigureProps) => (
  <View style={styles.figure} testID={testID}>
    <TextStyled style={styles.caption} testID={testId(testID, 'Caption')}>
      {caption}
    </TextStyled>
    <TextStyled style={styles.value} testID={testId(testID, 'Value')}>
      {value}
    </TextStyled>
  </View>
);

interface MoreLinkProps {
  title: string;
  onPress: () => void;
  testID?: string;
}

/** Beside a block's title: leads to all that the block sums up. */
export const MoreLink = ({ title, onPress, testID }: MoreLinkProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    testID={testID}
  >
    <TextStyled style={styles.linkTitle}>{title}</TextStyled>
    <ChevronRightSvg size={20} />
  </Pressable>
);

/**
 * Heights are minimums, so rows can grow with large type. Header and link share the 44, so a link
 * on the title's line does not by itself make the header taller. The caption takes the width that
 * is left, which pushes the value to the right edge.
 */
const styles = StyleSheet.create({
  // In large type the right side goes under the title.
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginBottom: 4,
  },
  panel: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 10,
    backgroundColor: colors.lightGray4,
  },
  figure: { flexDirection: 'row', alignItems: 'center', minHeight: 36, gap: 12 },
  caption: { flex: 1 },
  value: { fontFamily: fonts.KumraTextSansWebSHORTbold },
  link: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginRight: -6 },
  pressed: { opacity: 0.5 },
  linkTitle: { fontFamily: fonts.KumraTextSansWebSHORTbold },
});
