import { StyleSheet, View } from 'react-native';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { TextStyled } from '@/components/text/TextStyled';

/** What has been added to the order; the same thing may stand there twice. */
export const ListedLines = ({ lines }: { lines: string[] }) => (
  <View>
    {lines.map((line, index) => (
      <View key={index}>
        <TextStyled style={styles.line}>{line}</TextStyled>
        <SeparatorLine />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { paddingVertical: 18 },
});
