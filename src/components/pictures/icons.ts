/*
 * Gathers the app's pictures in one object, so that a component asks for a picture by name and not
 * by path. The pictures table holds the image files, and its keys also supply the names in the
 * type of icons, so a new picture is entered in one place. Two drawn components are added through
 * getters, which hand over the component only when the property is read. indexKey stands apart
 * from all this: it turns a place such as 3 into key3, so that key belongs to the place and moves
 * to another item when the list is reordered.
 */
import type { ImageSourcePropType } from 'react-native';
import { CheckMarkSvg } from '../controls/CheckMarkSvg';
import { SimStatusIcon } from './SimStatusIcon';

const pictures = {
  // Navigation and frame
  BackIconBlackIcon: require('@/assets/images/icons/BackIconBlackIcon.png'),
  BackIconWhiteIcon: require('@/assets/images/icons/BackIconWhiteIcon.png'),
  ChevronDownIcon: require('@/assets/images/icons/ChevronDownIcon.png'),
  ChevronUpIcon: require('@/assets/images/icons/ChevronUpIcon.png'),
  ChevronLeftBlackIcon: require('@/assets/images/icons/ChevronLeftBlackIcon.png'),
  ChevronLeftGrayIcon: require('@/assets/images/icons/ChevronLeftGrayIcon.png'),
  ChevronRightBlackIcon: require('@/assets/images/icons/ChevronRightBlackIcon.png'),
  ChevronRightGrayIcon: require('@/assets/images/icons/ChevronRightGrayIcon.png'),
  CloseBlackIcon: require('@/assets/images/icons/CloseBlackIcon.png'),
  CloseGrayIcon: require('@/assets/images/icons/CloseGrayIcon.png'),
  CloseWhiteIcon: require('@/assets/images/icons/CloseWhiteIcon.png'),
  BottomSheetIcon: require('@/assets/images/icons/BottomSheetIcon.png'),

  // Actions
  AddIcon: require('@/assets/images/icons/AddIcon.png'),
  DeleteIcon: require('@/assets/images/icons/DeleteIcon.png'),
  RemoveIconGray: require('@/assets/images/icons/RemoveIconGray.png'),
  EditBlackIcon: require('@/assets/images/icons/EditBlackIcon.png'),
  EditGrayIcon: require('@/assets/images/icons/EditGrayIcon.png'),
  EditWhiteIcon: require('@/assets/images/icons/EditWhiteIcon.png'),
  CopyIcon: require('@/assets/images/icons/CopyIcon.png'),
  Copy: require('@/assets/images/icons/copy.png'),
  DownloadIcon: require('@/assets/images/icons/DownloadIcon.png'),
  RefreshIcon: require('@/assets/images/icons/RefreshIcon.png'),
  SearchIcon: require('@/assets/images/icons/SearchIcon.png'),
  ConfirmIcon: require('@/assets/images/icons/ConfirmIcon.png'),
  EnterIcon: require('@/assets/images/icons/EnterIcon.png'),
  ExitBlackIcon: require('@/assets/images/icons/ExitBlackIcon.png'),
  SettingsIcon: require('@/assets/images/icons/SettingsIcon.png'),
  SettingsBlackIcon: require('@/assets/images/icons/SettingsBlackIcon.png'),
  FilterOnBlackIcon: require('@/assets/images/icons/FilterOnBlackIcon.png'),
  FilterOnWhiteIcon: require('@/assets/images/icons/FilterOnWhiteIcon.png'),
  FilterOffBlackIcon: require('@/assets/images/icons/FilterOffBlackIcon.png'),
  FilterOffWhiteIcon: require('@/assets/images/icons/FilterOffWhiteIcon.png'),

  // Form controls
  SelectIcon: require('@/assets/images/icons/SelectIcon.png'),
  CalendarIcon: require('@/assets/images/icons/CalendarIcon.png'),
  RadioButtonOnIcon: require('@/assets/images/icons/RadioButtonOnIcon.png'),
  RadioButtonOffIcon: require('@/assets/images/icons/RadioButtonOffIcon.png'),
  CheckboxMaskGrayIcon: require('@/assets/images/icons/CheckboxMaskGrayIcon.png'),
  CheckboxMaskWhiteIcon: require('@/assets/images/icons/CheckboxMaskWhiteIcon.png'),
  EyeOpenIcon: require('@/assets/images/icons/EyeOpenIcon.png'),
  EyeCloseIcon: require('@/assets/images/icons/EyeCloseIcon.png'),
  LockedIcon: require('@/assets/images/icons/LockedIcon.png'),

  // Contact and media
  PhoneBlackIcon: require('@/assets/images/icons/PhoneBlackIcon.png'),
  PhoneWhiteIcon: require('@/assets/images/icons/PhoneWhiteIcon.png'),
  SmsIcon: require('@/assets/images/icons/SmsIcon.png'),
  LocationIcon: require('@/assets/images/icons/LocationIcon.png'),
  PhotoIcon: require('@/assets/images/icons/PhotoIcon.png'),
  GalleryIcon: require('@/assets/images/icons/GalleryIcon.png'),
  FileIcon: require('@/assets/images/icons/FileIcon.png'),
  FlashOnIcon: require('@/assets/images/icons/FlashOnIcon.png'),
  FlashOffIcon: require('@/assets/images/icons/FlashOffIcon.png'),

  // Marks
  InfoIcon: require('@/assets/images/icons/InfoIcon.png'),
  QuestionIcon: require('@/assets/images/icons/QuestionIcon.png'),
  ExclamationIcon: require('@/assets/images/icons/ExclamationIcon.png'),
  NotificationOffIcon: require('@/assets/images/icons/NotificationOffIcon.png'),
  LikeEmptyIcon: require('@/assets/images/icons/LikeEmptyIcon.png'),
  LikeFilledIcon: require('@/assets/images/icons/LikeFilledIcon.png'),
  RubleIcon: require('@/assets/images/icons/RubleIcon.png'),

  // Services and records
  SimIcon: require('@/assets/images/icons/SimIcon.png'),
  SimDisabledIcon: require('@/assets/images/icons/SimDisabledIcon.png'),
  SimHistoryIcon: require('@/assets/images/icons/SimHistoryIcon.png'),
  MnpHistoryIcon: require('@/assets/images/icons/MnpHistoryIcon.png'),
  InternetBlackIcon: require('@/assets/images/icons/InternetBlackIcon.png'),
  InternetGrayIcon: require('@/assets/images/icons/InternetGrayIcon.png'),
  TVIcon: require('@/assets/images/icons/TVIcon.png'),
  JournalIcon: require('@/assets/images/icons/JournalIcon.png'),
  ReportsIcon: require('@/assets/images/icons/ReportsIcon.png'),

  // Biometric sign-in
  FaceIdBlackIcon: require('@/assets/images/icons/FaceIdBlackIcon.png'),
  FaceIdColouredIcon: require('@/assets/images/icons/FaceIdColouredIcon.png'),
  FingerprintIcon: require('@/assets/images/icons/FingerprintIcon.png'),
  FingerprintColouredIcon: require('@/assets/images/icons/FingerprintColouredIcon.png'),

  // Tab bars, idle and selected
  MainScreenIcon: require('@/assets/images/icons/MainScreenIcon.png'),
  MainScreenSelectedIcon: require('@/assets/images/icons/MainScreenSelectedIcon.png'),
  NewsGrayIcon: require('@/assets/images/icons/NewsGrayIcon.png'),
  NewsBlackIcon: require('@/assets/images/icons/NewsBlackIcon.png'),
  RocketGrayIcon: require('@/assets/images/icons/RocketGrayIcon.png'),
  RocketBlackIcon: require('@/assets/images/icons/RocketBlackIcon.png'),
  ChatTabbarIcon: require('@/assets/images/icons/ChatTabbarIcon.png'),
  ChatTabbarSelectedIcon: require('@/assets/images/icons/ChatTabbarSelectedIcon.png'),
  PlanningGrayIcon: require('@/assets/images/icons/PlanningGrayIcon.png'),
  PlanningIcon: require('@/assets/images/icons/PlanningIcon.png'),
  TasksGrayIcon: require('@/assets/images/icons/TasksGrayIcon.png'),
  TasksBlackIcon: require('@/assets/images/icons/TasksBlackIcon.png'),

  // Pictures of results and empty states
  SuccessIcon: require('@/assets/images/icons/SuccessIcon.png'),
  SmallSuccessIcon: require('@/assets/images/icons/SmallSuccessIcon.png'),
  SmthWentWrongIcon: require('@/assets/images/icons/SmthWentWrongIcon.png'),
  ErrorStatusIcon: require('@/assets/images/icons/ErrorStatusIcon.png'),
  UpdateIcon: require('@/assets/images/icons/UpdateIcon.png'),
  LaterUpdateIcon: require('@/assets/images/icons/LaterUpdateIcon.png'),
  NotFoundIcon: require('@/assets/images/icons/NotFoundIcon.png'),
  DocScanHintIcon: require('@/assets/images/icons/DocScanHintIcon.png'),
  HillsIcon: require('@/assets/images/icons/HillsIcon.png'),
  DefaultImage: require('@/assets/images/images/DefaultImage.png'),
  QIVLoading: require('@/assets/images/images/QIVLoading.png'),

  // Logos of apps whose traffic a tariff leaves unmetered
  TelegramIcon: require('@/assets/images/icons/TelegramIcon.png'),
  OkIcon: require('@/assets/images/icons/OkIcon.png'),
  ViberIcon: require('@/assets/images/icons/ViberIcon.png'),
  DiscordIcon: require('@/assets/images/icons/DiscordIcon.png'),
  TwitchIcon: require('@/assets/images/icons/TwitchIcon.png'),
  VkIcon: require('@/assets/images/icons/VkIcon.png'),
  YtIcon: require('@/assets/images/icons/YtIcon.png'),
  TikTokIcon: require('@/assets/images/icons/TikTokIcon.png'),
  WhatsAppIcon: require('@/assets/images/icons/WhatsAppIcon.png'),
};

/** The app's pictures by name. The last two are drawings that take their colour. */
export const icons: Record<keyof typeof pictures, ImageSourcePropType> & {
  /**
   * The type of the component itself, not ImageSourcePropType: this entry is rendered as an
   * element, with its own props checked, and cannot be passed as the source of an Image.
   */
  CheckMarkSvg: typeof CheckMarkSvg;
  /**
   * Typed by the component as well, so the compiler insists on a color wherever
   * icons.SimStatusIcon is rendered.
   */
  SimStatusIcon: typeof SimStatusIcon;
} = Object.assign(
  {
    // Asked for when they are wanted: they bring the library for drawing with them.
    get CheckMarkSvg() {
      // The getters must stay in the first argument. Object.assign leaves the accessors of its
      // target alone but reads those of its sources, so with the arguments swapped both components
      // would be read at once, while this module loads, and stored as plain values. A getter
      // without a setter also cannot be assigned to: an entry of the same name in pictures would
      // make Object.assign throw on loading.
      return CheckMarkSvg;
    },
    // Taking icons apart by spreading or destructuring reads this getter and the one above, and so
    // gives up the delay. Reading a single picture, such as icons.DefaultImage, leaves both
    // untouched.
    get SimStatusIcon() {
      // Hands over the imported component itself, so each read gives the same one. A wrapper
      // created here would be a new component type on every read, and React would unmount and
      // rebuild the drawing on each render.
      return SimStatusIcon;
    },
  },
  pictures,
);

/** The identity of a list's item: its place. */
export const indexKey = (index: number) => `key${index}`;
