/**
 * The kit's one interface for screens. The kit's own files, and what the first screen of the app
 * needs, import from the files themselves: a bundle holds all that an index names.
 */
export { AddPhoto } from './AddPhoto';
export { BouncedTouchable } from './BouncedTouchable';
export { Button } from './Button';
export { ButtonOneTap } from './ButtonOneTap';
export { Checkbox } from './Checkbox';
export { CustomProgressBar } from './CustomProgressBar';
export { DatePickerInput } from './DatePickerInput';
export { DatePickerPopup } from './DatePickerPopup';
export { DateWheels } from './DateWheels';
export { ExpandablePanel } from './ExpandablePanel';
export { FlashMessage } from './FlashMessage';
export { FormPage } from './FormPage';
export { FullScreenInfo } from './FullScreenInfo';
export { FullScreenLoader } from './FullScreenLoader';
export { Header } from './Header';
export { InfoBlockItem } from './InfoBlockItem';
export { Loader } from './Loader';
export { MonthYearPickerPopup } from './MonthYearPickerPopup';
export { NumPadButton } from './NumPadButton';
export { PaginatedFlatList } from './PaginatedFlatList';
export { PhonCallButtonComponent } from './PhonCallButtonComponent';
export { PinComponent } from './PinComponent';
export { Popup } from './Popup';
export { PopupFullScreen } from './PopupFullScreen';
export { ProfileButtonComponent } from './ProfileButtonComponent';
export { ProfileIconComponent } from './ProfileIconComponent';
export { ProgressBar } from './ProgressBar';
export { RadioButton } from './RadioButton';
export { ScalableImage } from './ScalableImage';
export { ScreenWrapper } from './ScreenWrapper';
export { Select } from './Select';
export { SelectionButton } from './SelectionButton';
export { SeparatorLine } from './SeparatorLine';
export { SignatureInput } from './SignatureInput';
export { StyledField } from './StyledField';
export { StyledSwitch } from './StyledSwitch';
export { Tabs } from './Tabs';
export { TextInputDynamic } from './TextInputDynamic';
export { TextStyled } from './TextStyled';
export { colors, fonts, HORIZONTAL_PAGE_PADDING, style } from './theme';
