/*
 * Gathers the page padding, the card shadow and a style sheet for text, buttons and blocks as wide
 * as the window. The width goes into the sheet as a plain number when this module is first loaded.
 * On the web fitAppWindow therefore has to run earlier, or the sheet keeps the width of the whole
 * browser window.
 */
import { Dimensions, Platform, StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { fonts } from './fonts';

/** The space at each side of a page. */
export const HORIZONTAL_PAGE_PADDING = 16;

/** Raises a card from the page. */
export const CARD_SHADOW = '0 2px 8px rgba(31, 34, 41, 0.16)';

// The app stays upright, so the width read at the start holds for good.
const windowWidth = Dimensions.get('window').width;

/**
 * Two buttonRow cards fit side by side: in a window of 390 each is 390 / 2 - 24 = 171 wide, which
 * leaves 48, or 16 at each edge and 16 between them.
 */
export const style = StyleSheet.create({
  textRegular: { fontFamily: fonts.KumraTextSansWebSHORT },
  textTitle: { fontFamily: fonts.KumraTextSansWebSHORTbold },
  container: { flex: 1 },
  content: { marginHorizontal: HORIZONTAL_PAGE_PADDING },
  primaryButton: {
    backgroundColor: colors.black,
    borderRadius: 24,
    paddingVertical: 13,
    paddingHorizontal: 35,
  },
  primaryButtonText: {
    fontFamily: fonts.KumraTextSansWebSHORTbold,
    color: colors.white,
    fontSize: 15,
    textAlign: 'center',
  },
  transparentButton: { paddingTop: 7, paddingBottom: 11 },
  transparentButtonText: {
    fontFamily: fonts.KumraTextSansWebSHORTbold,
    color: colors.black,
    fontSize: 15,
    textAlign: 'center',
  },
  borderButton: {
    paddingVertical: 13,
    paddingHorizontal: 35,
    marginVertical: 20,
    borderRadius: 24,
    borderWidth: 1,
  },
  buttonRow: {
    backgroundColor: colors.white,
    flexDirection: 'row',
    alignItems: 'center',
    width: windowWidth / 2 - 24,
    flex: -15.5,
    marginTop: 16,
    padding: 16,
    borderRadius: 10,
    shadowOffset: { width: 0, height: 2 },
    shadowRadius: 8,
    shadowOpacity: 0.16,
    shadowColor: Platform.OS === 'android' ? colors.lightGray : colors.black,
    elevation: 8,
  },
  screenWidth: { width: windowWidth },
});
