/*
 * Lays out a sign-in form: the fields come from the caller as children, and the button stands in
 * the foot of the page. It holds no state and checks no input; a press just calls handlerSubmit.
 */
import type { ReactNode } from 'react';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';

interface AuthorizationComponentProps {
  handlerSubmit: () => void;
  testID?: string;
  children: ReactNode;
}

/** The fields of a sign-in, and the button that sends them. */
export const AuthorizationComponent = ({
  handlerSubmit,
  testID,
  children,
}: AuthorizationComponentProps) => (
  <FormPage
    foot={
      <ButtonOneTap
        onPress={handlerSubmit}
        testID={testId(testID, 'ButtonOneTap')}
        title="Далее"
        type="primary"
      />
    }
    testID={testID}
  >
    {children}
  </FormPage>
);
