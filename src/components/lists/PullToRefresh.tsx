import { RefreshControl, type RefreshControlProps } from 'react-native';
import { colors } from '@/app/config/colors';

/** Lets a list be pulled down to load it anew. */
export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl colors={[colors.blue]} tintColor={colors.blue} {...props} />
);
