import { colors } from '@/app/config/colors';
import { NoticePanel, type NoticePanelProps } from './NoticePanel';

/** A notice with a warning; with an action it can be pressed. */
export const ErrorBlock = ({ visible, ...notice }: NoticePanelProps & { visible: boolean }) =>
  visible ? <NoticePanel {...notice} look={warning} /> : null;

const warning = {
  borderLeftWidth: 8,
  borderLeftColor: colors.red,
  backgroundColor: colors.lightGray4,
};
