import { Colors } from '../../app/components/styles/Colors';

/** The icon of the set, its size, its colour and, where it must be turned, by how many degrees. */
export type IconRow = readonly [glyph: string, size: number, colour: string, turn?: number];

const blue = Colors.primary;
const white = '#FFFFFF';
const ink = Colors.blackBoldText;
const grey = Colors.entryPlaceHolder;
const text = Colors.labelBlackRegular;
/** On the dark ground of the drawer and of card titles. */
const light = Colors.headerTextColor;

/** Pictures that are one plain icon. */
export const icons: Readonly<Record<string, IconRow>> = {
  // headers and fields
  NavBackIcon: ['arrow-left', 24, ink],
  NavBackIconMirrored: ['arrow-right', 24, ink],
  NavBackIconWhite: ['arrow-left', 24, white],
  NavBackIconWhiteMirrored: ['arrow-right', 24, white],
  NavCloseIcon: ['close', 24, ink],
  CloseIcon: ['close', 20, text],
  CrossGlyph: ['close', 24, ink],
  Chevron: ['chevron-right', 24, grey],
  ChevronMirrored: ['chevron-left', 24, grey],
  ChevronBlue: ['chevron-right', 24, blue],
  DropdownArrow: ['chevron-down', 24, text],
  DropdownArrowWhite: ['chevron-down', 24, white],
  UpArrow: ['chevron-up', 24, text],
  MenuDots: ['dots-vertical', 24, white],
  MenuDotsBlue: ['dots-vertical', 24, blue],
  EditIcon: ['pencil-outline', 21, white],
  SmallEditIcon: ['pencil', 16, blue],
  CopyIcon: ['content-copy', 20, blue],
  ExternalLink: ['open-in-new', 20, blue],
  Attachment: ['paperclip', 24, blue],
  Vaultel_icon: ['file-lock-outline', 24, blue],
  ErrorIcon: ['alert-circle', 20, Colors.entryError],
  GreenTick: ['check-circle', 20, Colors.passwordValid],
  RedError: ['alert-circle', 20, Colors.entryError],
  OfflineIcon: ['wifi-off', 24, white],
  // search bars
  SearchGlyph: ['magnify', 16, Colors.grayPlaceholderText],
  SearchIcon: ['magnify', 16, Colors.grayPlaceholderText],
  CancelSearchIcon: ['close-circle', 16, Colors.grayPlaceholderText],
  CurrentLocationIcon: ['crosshairs-gps', 16, blue],
  FilterIcon: ['filter-outline', 16, Colors.grayPlaceholderText],
  FilterAppliedIcon: ['filter-check', 16, blue],
  FilterSquareBlue: ['tune-variant', 16, blue],
  // dates and places
  Calendar: ['calendar-month-outline', 20, blue],
  CalendarWhite: ['calendar-month-outline', 24, white],
  DatePickerIcon: ['calendar-month-outline', 24, blue],
  TimePickerIcon: ['clock-outline', 24, blue],
  CheckInDatePickerIcon: ['calendar-clock-outline', 24, blue],
  CheckInPinIcon: ['map-marker', 24, blue],
  SentrelAddressIcon: ['map-marker-radius-outline', 24, blue],
  SentrelHistoryIcon: ['history', 24, ink],
  LocaitonSharingPin: ['map-marker-off-outline', 32, Colors.entryError],
  World: ['earth', 24, white],
  CameraIconBlue: ['camera-outline', 24, blue],
  // buttons on blue ground
  FilterSquare: ['tune-variant', 26, white],
  DashSettingsIcon: ['cog', 18, white],
  MapboxLocateMeIcon: ['navigation-variant', 20, white],
  BlueCircle: ['layers-triple', 20, white],
  SearchLocationIcon: ['map-search-outline', 16, white],
  MapPinIcon: ['map-marker-check-outline', 24, white],
  CameraIcon: ['camera-outline', 24, white],
  PhoneCallIcon: ['phone-in-talk', 16, white],
  NewAlertIcon: ['bell-ring', 24, white],
  Slider: ['chevron-double-right', 32, white],
  // the banner and the settings of the emergency timer
  Alarm: ['alarm', 24, blue],
  SOSTimerEdit: ['pencil', 20, white],
  PhoneIcon: ['phone', 24, blue],
  // card titles
  EventFeedDefault: ['rss', 24, light],
  RecentEventCardTitleIcon: ['clock-alert-outline', 24, light],
  MapCardIcon: ['map-outline', 24, light],
  // tab bar
  InboxIcon: ['inbox', 20, text],
  InboxIconDisabled: ['inbox', 20, Colors.iconGrayColor],
  EventFeedDashboard: ['rss', 20, text],
  HamburgerIcon: ['menu', 20, text],
  // countries
  Bookmarked: ['bookmark', 24, white],
  NotBookmarked: ['bookmark-outline', 24, blue],
  CovidVirusIcon: ['virus-outline', 24, blue],
  TrendUpIcon: ['arrow-up-thick', 12, text],
  TrendDownIcon: ['arrow-down-thick', 12, text],
  TrendUpWhiteIcon: ['arrow-up-thick', 12, white],
  TrendDownWhiteIcon: ['arrow-down-thick', 12, white],
  // travel
  FlightDetails: ['airplane', 24, blue],
  LodgingDetails: ['bed', 24, blue],
  Airplane: ['airplane', 24, blue],
  Apartment: ['office-building', 24, blue],
  Train: ['train', 24, blue],
  Car: ['car', 24, blue],
  // drawer
  DrawerClose: ['close', 18, light],
  DrawerDashboard: ['view-dashboard', 18, light],
  DrawerInbox: ['inbox', 18, light],
  DrawerAppSettings: ['cellphone-cog', 18, light],
  DrawerMap: ['map', 18, light],
  DrawerTravel: ['airplane', 18, light],
  DrawerSOSTimer: ['timer-alert-outline', 18, light],
  DrawerAlerts: ['bell-ring', 26, light],
  DrawerIncidents: ['alert', 26, light],
  DrawerContacts: ['card-account-details', 26, light],
  DrawerGroups: ['account-group', 26, light],
  DrawerSchedules: ['calendar-clock', 26, light],
  DrawerSubscriptions: ['email-newsletter', 26, light],
  DrawerReports: ['chart-box', 18, light],
  DrawerConfigure: ['tune', 18, light],
  DrawerSettings: ['cog', 18, light],
  DrawerSupport: ['lifebuoy', 18, light],
};
