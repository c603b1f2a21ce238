/*
 * Draws a popup with an optional heading, a row for each label that has a value, and a button that
 * closes it. The caller supplies the popup's name and a describe function, which turns the payload
 * kept for that name into the heading and the rows. Both the button and the unmounting of the
 * component close the popup through the store.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PopupName } from '@/app/config/popupNames';
import { hidePopupAction, type PopupPayload } from '@/app/store/appSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { Popup } from '@/components/popups/Popup';
import { useLastPayload } from '@/components/popups/useLastPayload';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, fonts, HORIZONTAL_PAGE_PADDING } from '@/components/theme';

interface Description {
  heading?: string;
  /** Values by their labels; an empty one, or 0, has no row. */
  rows: Record<string, string | number | undefined>;
}

interface InfoPopupProps {
  name: PopupName;
  describe: (payload: PopupPayload) => Description;
  labelWidth: number;
}

/** A sheet that tells a few things about what it was opened with. */
export function InfoPopup({ name, describe, labelWidth }: InfoPopupProps) {
  const dispatch = useAppDispatch();
  const shown = useLastPayload(name);

  // The session may end under an open sheet, whose name would keep the tab bar hidden.
  useEffect(
    () => () => {
      // The store is read at cleanup, not during a render, so this sees the popup that is open at
      // that moment. Comparing names keeps an unmounting sheet from closing a different one.
      if (store.getState().app.popup?.name === name) dispatch(hidePopupAction());
    },
    [name, dispatch],
  );

  // Describe is called only with a payload, so it needs no case for a missing one. Until there is
  // a payload the sheet has neither heading nor rows.
  const { heading, rows }: Description = shown ? describe(shown) : { rows: {} };
  return (
    <Popup accessibilityLabel={heading} name={name}>
      <View style={styles.body}>
        {heading ? (
          <TextStyled accessibilityRole="header" style={styles.heading} title>
            {heading}
          </TextStyled>
        ) : null}
        {Object.entries(rows)
          .filter(([, value]) => value)
          .map(([label, value]) => (
            <View key={label} style={styles.row}>
              <TextStyled style={[styles.label, { width: labelWidth }]}>{label}</TextStyled>
              <TextStyled style={styles.value}>{value}</TextStyled>
            </View>
          ))}
        <Button
          buttonStyle={styles.close}
          onPress={() => dispatch(hidePopupAction())}
          title="Закрыть"
          type="secondary"
        />
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  heading: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 22 },
  row: { flexDirection: 'row', gap: 16 },
  label: { color: colors.gray },
  value: { flex: 1 },
  close: { alignSelf: 'stretch', marginTop: 8 },
});
