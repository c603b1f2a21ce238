/*
 * Shows the bar at the first step, at one in the middle and at the last of eight, each as a
 * captioned state of the kit page.
 */
import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/components/progress/ProgressBar';
import { State, States } from '../States';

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
    </States>
  );
}

// The bar keeps its distance to the screen's edges itself.
const styles = StyleSheet.create({ screen: { marginHorizontal: -16 } });
