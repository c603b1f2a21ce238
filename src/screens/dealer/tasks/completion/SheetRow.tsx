/*
 * Supplies the rows from which the completion sheets are built, and the avatar of a person or
 * group shown in them. Form rows and choice rows share one base style, so they line up when one
 * sheet replaces another. The form row draws its own pressable, while the choice row leaves
 * pressing and the chosen mark to `OptionRow`.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { OptionRow } from '@/components/controls/OptionRow';
import { fieldLabel } from '@/components/fields/fieldLabel';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { isDealerUserDataObj } from '../../look-ups/people';
import type { Responsible } from '../../model/tasks';
import { DetailsTaskUserAvatar } from '../avatars';

/**
 * A group has no user id, so no user is looked up for it and the first letter of its name is what
 * remains.
 */
export const ResponsibleAvatar = ({ one }: { one: Responsible }) => (
  <DetailsTaskUserAvatar
    firstName={isDealerUserDataObj(one) ? one.firstName : one.name}
    isEnableOuterCircle={false}
    userId={isDealerUserDataObj(one) ? one.userId : undefined}
  />
);

/**
 * A minimum and not a fixed height: a row grows with its content.
 */
export const ROW_HEIGHT = 52;

interface RowProps {
  value: string;
  /**
   * May also be `false` or undefined, so a caller can pass the result of a condition directly.
   */
  avatar?: ReactNode;
  onPress: () => void;
}

/** A row of the form, which opens a choice. */
export const ProcessingTaskField = ({
  value,
  placeholder,
  avatar,
  onPress,
}: RowProps & { placeholder: string }) => (
  <Pressable
    accessibilityLabel={fieldLabel(placeholder, value, false)}
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, styles.line, pressed && styles.pressed]}
  >
    {avatar}
    <TextStyled numberOfLines={1} style={[styles.value, !value && styles.placeholder]}>
      {value || placeholder}
    </TextStyled>
    <Image source={icons.ChevronRightBlackIcon} />
  </Pressable>
);

/** A row of such a choice. */
export const ChoiceRow = ({
  value,
  isLast,
  ...row
}: RowProps & { isChosen: boolean; isLast: boolean }) => (
  <OptionRow {...row} style={[styles.row, !isLast && styles.line]}>
    <TextStyled>{value}</TextStyled>
  </OptionRow>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: ROW_HEIGHT,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
    paddingVertical: 8,
  },
  line: { borderBottomWidth: 1, borderColor: colors.verySlightBlue },
  pressed: { opacity: 0.6 },
  value: { flex: 1 },
  placeholder: { color: colors.lightGray },
});
