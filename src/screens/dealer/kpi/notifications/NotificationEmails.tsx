/*
 * Draws the address rows of the notification settings: a read-only field for the default address
 * with the add button beside it, then one editable row for each additional entry. No state is kept
 * here. Adding, typing and removing each build a new array from the entries in the props and hand
 * it to setAdditionalEmails, so a change shows once the parent passes that array back.
 */
import { StyleSheet, View } from 'react-native';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { icons } from '@/components/pictures/icons';
import { formatEmail } from '@/components/text/textFormatters';
import { style } from '@/components/theme/style';
import { IconButton } from '../iconButtons';
import { report } from './rulesCalls';
import { type EmailEntry, nextKey } from './rulesForm';

interface NotificationEmailsProps {
  defaultEmail?: string;
  additionalEmails: EmailEntry[];
  setAdditionalEmails: (entries: EmailEntry[]) => void;
}

/** Where the letters go: the account's own address, and any others. */
export function NotificationEmails({
  defaultEmail,
  additionalEmails: entries,
  setAdditionalEmails,
}: NotificationEmailsProps) {
  const add = () => {
    report('add_email');
    // The new key is one above the last entry's: keys 0 and 2, left after a removal, are followed
    // by 3, and an empty list starts at 0.
    setAdditionalEmails([...entries, { key: nextKey(entries), value: '' }]);
  };
  // The entry is rebuilt from key and value alone, so typing drops its isError mark, while the
  // other entries keep theirs.
  const change = (key: number, typed: string) =>
    setAdditionalEmails(
      entries.map((entry) => (entry.key === key ? { key, value: formatEmail(typed) } : entry)),
    );

  return (
    <View style={styles.rows}>
      <View style={styles.row}>
        <TextInputDynamic
          editable={false}
          fieldTitle="Основной email"
          style={style.container}
          value={defaultEmail}
        />
        <IconButton icon={icons.AddIcon} onPress={add} title="Добавить адрес" />
      </View>
      {entries.map(({ key, value, isError }) => (
        <View key={key} style={styles.row}>
          <TextInputDynamic
            autoCapitalize="none"
            autoCorrect={false}
            fieldTitle="Дополнительный email"
            isError={isError}
            keyboardType="email-address"
            onChangeText={(typed) => change(key, typed)}
            style={style.container}
            value={value}
          />
          <IconButton
            icon={icons.CloseBlackIcon}
            onPress={() => setAdditionalEmails(entries.filter((entry) => entry.key !== key))}
            title={`Удалить адрес ${value}`}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
