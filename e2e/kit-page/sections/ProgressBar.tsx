import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/components/progress/ProgressBar';
import { createSaleKeeper } from '@/screens/sale/model/sale';
import { SellSimClientDataContext } from '@/screens/sale/model/sellSimClientDataContext';
import { State, States } from '../States';

const PASSPORT = createSaleKeeper({ read: async () => ({}), add: async () => {}, remove() {} });
PASSPORT.begin({ clientIdentityCard: { typeId: 1 } });

export default function ProgressBarSection() {
  return (
    <States>
      {[1, 3, 8].map((step) => (
        <State key={step} name={`Step ${step} of 8`}>
          <View style={styles.screen}>
            <ProgressBar step={step} totalSteps={8} />
          </View>
        </State>
      ))}
      <SellSimClientDataContext value={PASSPORT}>
        <State name="Step 8 of 8 with a Russian passport">
          <View style={styles.screen}>
            <ProgressBar step={8} totalSteps={8} />
          </View>
        </State>
      </SellSimClientDataContext>
    </States>
  );
}

// The bar keeps its distance to the screen's edges itself.
const styles = StyleSheet.create({ screen: { marginHorizontal: -16 } });
