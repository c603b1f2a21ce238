import { icons } from '../pictures/icons';
import { TextInputWithIcon } from './TextInputWithIcon';

interface LockedFieldProps {
  title: string;
  /** Without it the title stands alone. */
  value?: string;
  /** The lock was pressed. */
  changeLockedFieldHandler: () => void;
  testID?: string;
}

/** Shows what the user may not change; its lock leads to the reason. */
export const LockedField = ({
  title,
  value,
  changeLockedFieldHandler,
  testID,
}: LockedFieldProps) => (
  <TextInputWithIcon
    editable={false}
    fieldTitle={title}
    icon={icons.LockedIcon}
    iconLabel={`Почему нельзя изменить: ${title}`}
    onPressIcon={changeLockedFieldHandler}
    testID={testID}
    value={value}
  />
);
