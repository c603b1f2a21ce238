import { colors } from '../src/app/config/colors';

/** The pictures that are drawn from the line icon set: colour, picture, name in the set. */
export const lineIcons: Record<string, Record<string, string>> = {
  [colors.black]: {
    BackIconBlackIcon: 'arrow-left',
    ChevronDownIcon: 'chevron-down',
    ChevronUpIcon: 'chevron-up',
    ChevronLeftBlackIcon: 'chevron-left',
    ChevronRightBlackIcon: 'chevron-right',
    CloseBlackIcon: 'x',
    AddIcon: 'plus',
    EditBlackIcon: 'pencil',
    CopyIcon: 'copy',
    copy: 'copy',
    DownloadIcon: 'download',
    RefreshIcon: 'refresh-cw',
    SearchIcon: 'search',
    EnterIcon: 'send-horizontal',
    ExitBlackIcon: 'log-out',
    SettingsBlackIcon: 'settings',
    FilterOffBlackIcon: 'funnel',
    SelectIcon: 'check',
    CalendarIcon: 'calendar',
    EyeOpenIcon: 'eye',
    EyeCloseIcon: 'eye-off',
    PhoneBlackIcon: 'phone',
    SmsIcon: 'message-square-text',
    LocationIcon: 'map-pin',
    PhotoIcon: 'camera',
    GalleryIcon: 'image',
    FileIcon: 'file-text',
    InfoIcon: 'info',
    QuestionIcon: 'circle-question-mark',
    NotificationOffIcon: 'bell-off',
    SimIcon: 'card-sim',
    InternetBlackIcon: 'house-wifi',
    TVIcon: 'tv',
    JournalIcon: 'notebook-text',
    ReportsIcon: 'chart-column',
    FaceIdBlackIcon: 'scan-face',
    FingerprintIcon: 'fingerprint-pattern',
  },
  [colors.gray]: {
    ChevronLeftGrayIcon: 'chevron-left',
    ChevronRightGrayIcon: 'chevron-right',
    CloseGrayIcon: 'x',
    DeleteIcon: 'trash-2',
    RemoveIconGray: 'trash-2',
    EditGrayIcon: 'pencil',
    LockedIcon: 'lock',
    SimHistoryIcon: 'card-sim',
    MnpHistoryIcon: 'arrow-right-left',
    InternetGrayIcon: 'house-wifi',
    MainScreenIcon: 'house',
    NewsGrayIcon: 'newspaper',
    RocketGrayIcon: 'rocket',
    ChatTabbarIcon: 'message-circle-more',
    PlanningGrayIcon: 'calendar-clock',
    TasksGrayIcon: 'clipboard-check',
  },
  [colors.white]: {
    BackIconWhiteIcon: 'arrow-left',
    CloseWhiteIcon: 'x',
    EditWhiteIcon: 'pencil',
    FilterOffWhiteIcon: 'funnel',
    PhoneWhiteIcon: 'phone',
    FlashOnIcon: 'zap',
    FlashOffIcon: 'zap-off',
  },
};

interface ChosenIcon {
  glyph: string;
  /** The shape, by its place in the icon, that is filled with the accent. */
  accent: number;
  /** The shape that stays white on top of it. */
  paper?: number;
  color?: string;
}

/** What is chosen, or has been found good, carries the accent. */
export const chosenIcons: Record<string, ChosenIcon> = {
  MainScreenSelectedIcon: { glyph: 'house', accent: 1, paper: 0 },
  NewsBlackIcon: { glyph: 'newspaper', accent: 2, paper: 3 },
  RocketBlackIcon: { glyph: 'rocket', accent: 2 },
  ChatTabbarSelectedIcon: { glyph: 'message-circle-more', accent: 0 },
  PlanningIcon: { glyph: 'calendar-clock', accent: 2, paper: 5 },
  TasksBlackIcon: { glyph: 'clipboard-check', accent: 1, paper: 0 },
  ConfirmIcon: { glyph: 'circle-check', accent: 0 },
  FilterOnBlackIcon: { glyph: 'funnel', accent: 0 },
  FilterOnWhiteIcon: { glyph: 'funnel', accent: 0, color: colors.white },
};

/** On the keypad these stand among digits, so they are larger than the icons of a row. */
export const keypadIcons = ['FaceIdBlackIcon', 'FingerprintIcon'];

/** Plain discs: they name the apps without showing their trade marks. */
export const appLetters = {
  TelegramIcon: 'Tg',
  OkIcon: 'OK',
  ViberIcon: 'Vb',
  DiscordIcon: 'Ds',
  TwitchIcon: 'Tw',
  VkIcon: 'VK',
  YtIcon: 'YT',
  TikTokIcon: 'TT',
  WhatsAppIcon: 'WA',
};
