import { HeaderButton } from '../page/HeaderButton';
import { icons } from '../pictures/icons';

interface FilterButtonProps {
  isOn: boolean;
  onPress: () => void;
  testID?: string;
}

/** Leads from the dark header of a list to its filters, and shows whether any is set. */
export const FilterButton = ({ isOn, ...button }: FilterButtonProps) => (
  <HeaderButton
    {...button}
    accessibilityLabel={isOn ? 'Фильтр, включен' : 'Фильтр'}
    icon={isOn ? icons.FilterOnWhiteIcon : icons.FilterOffWhiteIcon}
    reach={10}
  />
);
