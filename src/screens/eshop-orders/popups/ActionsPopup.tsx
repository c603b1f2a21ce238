/*
 * Lays out a popup whose actions are rows that scroll, between an optional head and foot that stay
 * in place. The caller describes each row by its own props, and the test ids are built here.
 */
import { type ComponentProps, Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { PopupName } from '@/app/config/popupNames';
import { Popup } from '@/components/popups/Popup';
import { PopupRow, RowSeparator } from '@/components/popups/PopupRow';
import { SheetScrollView } from '@/components/popups/PopupScrolling';
import { testId } from '@/components/testId';

interface ActionsPopupProps {
  name: PopupName;
  title: string;
  /**
   * Titles must differ within one popup, since each is its row's key. Test ids go by place
   * instead, so they shift when an earlier action is left out.
   */
  actions: Omit<ComponentProps<typeof PopupRow>, 'testID'>[];
  head?: ReactNode;
  foot?: ReactNode;
  testID: string;
}

/** A sheet with a row for each thing that can be done. */
export const ActionsPopup = ({ actions, head, foot, ...popup }: ActionsPopupProps) => (
  <Popup {...popup}>
    {head}
    <SheetScrollView alwaysBounceVertical={false} contentContainerStyle={styles.rows}>
      {actions.map((action, place) => (
        <Fragment key={action.title}>
          {place > 0 && <RowSeparator />}
          <PopupRow {...action} testID={testId(popup.testID, `Row${place}`)} />
        </Fragment>
      ))}
    </SheetScrollView>
    {foot}
  </Popup>
);

const styles = StyleSheet.create({ rows: { paddingVertical: 12 } });
