export { colors } from '@/app/config/colors';
export { fonts } from './fonts';
export { CARD_SHADOW, HORIZONTAL_PAGE_PADDING, style } from './style';
