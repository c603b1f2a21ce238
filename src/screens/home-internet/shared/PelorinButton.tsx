import { StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { MainScreenButton } from '@/components/buttons/MainScreenButton';
import { NetWorkSvg } from '@/components/pictures/drawings';

interface PelorinButtonProps {
  isCheckSuccess: boolean;
  onPress: () => void;
  testID?: string;
}

/** Leads from a sale's result to an order: at the address that was checked, or at another. */
export const PelorinButton = ({ isCheckSuccess, ...button }: PelorinButtonProps) =>
  isCheckSuccess ? (
    <ButtonOneTap {...button} buttonStyle={styles.button} title="Оставить заявку" />
  ) : (
    <View style={styles.card}>
      <MainScreenButton
        {...button}
        icon={<NetWorkSvg />}
        title="Оформить заявку с другим адресом"
      />
    </View>
  );

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', marginBottom: 0 },
  // Room for its shadow.
  card: { marginBottom: 10 },
});
