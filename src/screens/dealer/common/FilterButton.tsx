import { HeaderButton } from '@/components/page/HeaderButton';
import { icons } from '@/components/pictures/icons';

/** Leads from the dark header of a list to its filters, and shows whether any is set. */
export const FilterButton = ({ isOn, onPress }: { isOn: boolean; onPress: () => void }) => (
  <HeaderButton
    accessibilityLabel={isOn ? 'Фильтр, включен' : 'Фильтр'}
    icon={isOn ? icons.FilterOnWhiteIcon : icons.FilterOffWhiteIcon}
    onPress={onPress}
    reach={10}
  />
);
