/*
 * Shows each listed type of button in its ordinary, disabled and loading state. A type added to
 * `TYPES` gets all three; the loading ones also serve the screen reader test, which looks for a
 * progress bar inside a button.
 */
import { Button, type ButtonType } from '@/components/buttons/Button';
import { State, States } from '../States';

const TYPES: ButtonType[] = ['primary', 'secondary', 'blackStroke'];

export default function ButtonSection() {
  return (
    <States>
      {TYPES.map((type) => (
        <State key={type} name={type}>
          <Button title="Продолжить" type={type} />
          <Button disabled title="Продолжить" type={type} />
          <Button isLoading title="Продолжить" type={type} />
        </State>
      ))}
    </States>
  );
}
