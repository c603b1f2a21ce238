export { colors } from '@/app/config/colors';
export { fonts } from './fonts';
export { HORIZONTAL_PAGE_PADDING, style } from './style';
