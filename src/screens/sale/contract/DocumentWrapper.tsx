import type { ReactNode } from 'react';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';

interface DocumentWrapperProps {
  /** Stands in the header's row. */
  barTitle: string;
  heading?: string;
  children: ReactNode;
  testID: string;
}

/** A page that the client reads and leaves again: the sale can't be ended from here. */
export const DocumentWrapper = ({ barTitle, heading, ...page }: DocumentWrapperProps) => (
  <ScreenWrapper
    {...page}
    centeredMainTitle={false}
    disableTouchable
    headerTitle={barTitle}
    isShowRightButton={false}
    mainTitle={heading}
  />
);
