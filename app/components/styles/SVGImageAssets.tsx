/*
 * Turns image files into components that look up their file on first use, and gathers them under
 * names. A call of drawing takes a function that requires the image and returns a memoised
 * component with a source function attached; rendering the component and calling source go through
 * the same cached lookup. Variants for brand and layout direction are chosen while the module is
 * evaluated, so AppConfig.Brand and deviceLocale.isRTL must be settled before it is first
 * imported. Evaluating the module builds the components but requires none of the images.
 */
import { type ComponentType, memo } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from 'react-native';

import { AppConfig } from '../../core/config/AppConfig';
import type { BrandWord } from '../../core/config/Constants';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { LocalPicture } from '../../platform/views/LocalPicture';
import { pictureSource } from '../../platform/views/pictureSource';
import type { AutomationProperties } from './testProperties';

/**
 * The automation properties pass through to LocalPicture as they are, while the three declared
 * here are merged into its one style. There is no source among them, since the file is fixed when
 * drawing makes the component.
 */
export interface DrawingProps extends AutomationProperties {
  /**
   * Applied after width and height, so a size given here wins: a width of 24 with a style width of
   * 32 comes out as 32.
   */
  style?: StyleProp<ImageStyle | ViewStyle>;
  width?: number;
  /**
   * Independent of width: either can be given alone, and the other is then left unset rather than
   * computed here.
   */
  height?: number;
}

/** A picture of the kit. It has its natural size unless told otherwise, and keeps its proportions. */
export type Drawing = ComponentType<DrawingProps> & { source: () => ImageSourcePropType };

/** `load` requires the file, so that only pictures that are shown are ever looked up. */
export const drawing = (load: () => ImageSourcePropType): Drawing => {
  // One slot for each call of drawing, kept in the closure that the component and its source
  // function share. It stays undefined until the first render or the first call of source,
  // whichever comes first.
  let found: ImageSourcePropType | undefined;
  // While found is null or undefined this runs load and then pictureSource; afterwards it returns
  // the stored value, so the picture gets the same source on each render. A numeric asset id of 0
  // would be kept too, which a test for truthiness would not do. If load throws, nothing is stored
  // and the next call tries again.
  const source = () => (found ??= pictureSource(load()));
  // Style, width and height are taken out here, so that the rest can go to LocalPicture unchanged.
  // The component is created anew by each call of drawing, which is why drawings are made at
  // module level: a call during a render would give React a new component type each time and
  // remount the picture.
  const Picture = ({ style, width, height, ...automation }: DrawingProps) => {
    // Spreading false adds nothing, so a dimension that was not given leaves no key, instead of a
    // key that holds undefined. A width of 24 without a height gives an object with the width
    // alone; with neither it is empty. The test is against undefined, so a 0 survives.
    const size = { ...(width !== undefined && { width }), ...(height !== undefined && { height }) };
    // The automation properties come first, so they cannot replace the source and style set after
    // them. Calling source here is what delays the lookup until the first render. The style array
    // is new on each render, but memo skips the render while the props are shallowly equal; a
    // caller that passes a fresh style object every time gives that up.
    return <LocalPicture {...automation} source={source()} style={[size, style]} />;
  };
  // A row that shows another event keeps its pictures.
  return Object.assign(memo(Picture), { source });
};

/**
 * Read once, at load. NavBackIcon, NavBackIconWhite and Chevron choose between a plain and a
 * mirrored file by it, and only the chosen branch makes a drawing. A change of direction during
 * the run leaves them as they are until the module is evaluated again.
 */
const { isRTL } = deviceLocale;
/**
 * Picks one drawing from a set that has an entry for each brand; the Record type makes the
 * compiler reject a set that lacks one. A Brand of null or undefined falls back to halvern. The
 * whole set is built, but load is not called for the drawings left out, so their images are not
 * required. With the brand ardenix, the drawer's Logo shows DrawerLogoArdenix.png and
 * HalvernLoginLogo shows ArdenixLoginLogo.png.
 */
const ofBrand = (drawings: Record<BrandWord, Drawing>): Drawing => drawings[AppConfig.Brand ?? 'halvern'];

/**
 * Held in a constant because two names lead to it: EventFeed in BottomDrawer and EventFeedDefault
 * in SVGImageAssets. Both are the same component with the same cached source, so the file is
 * looked up once for the two. It has to stand above BottomDrawer, whose object literal reads it at
 * load; a const read before its declaration throws.
 */
const EventFeedDefault = drawing(() => require('../../assets/images/EventFeedDefault.png'));

/** The icons of the bottom drawer's menus. */
const BottomDrawer = {
  Close: drawing(() => require('../../assets/images/DrawerClose.png')),
  Logo: ofBrand({
    halvern: drawing(() => require('../../assets/images/DrawerLogoHalvern.png')),
    ardenix: drawing(() => require('../../assets/images/DrawerLogoArdenix.png')),
    farovia: drawing(() => require('../../assets/images/DrawerLogoFarovia.png')),
  }),
  Dashboard: drawing(() => require('../../assets/images/DrawerDashboard.png')),
  Inbox: drawing(() => require('../../assets/images/DrawerInbox.png')),
  AppSettings: drawing(() => require('../../assets/images/DrawerAppSettings.png')),
  Map: drawing(() => require('../../assets/images/DrawerMap.png')),
  Travel: drawing(() => require('../../assets/images/DrawerTravel.png')),
  Alerts: drawing(() => require('../../assets/images/DrawerAlerts.png')),
  Contacts: drawing(() => require('../../assets/images/DrawerContacts.png')),
  Groups: drawing(() => require('../../assets/images/DrawerGroups.png')),
  Schedules: drawing(() => require('../../assets/images/DrawerSchedules.png')),
  Reports: drawing(() => require('../../assets/images/DrawerReports.png')),
  Subscriptions: drawing(() => require('../../assets/images/DrawerSubscriptions.png')),
  Incidents: drawing(() => require('../../assets/images/DrawerIncidents.png')),
  Configure: drawing(() => require('../../assets/images/DrawerConfigure.png')),
  Settings: drawing(() => require('../../assets/images/DrawerSettings.png')),
  Support: drawing(() => require('../../assets/images/DrawerSupport.png')),
  EventFeed: EventFeedDefault,
  SOSTimer: drawing(() => require('../../assets/images/DrawerSOSTimer.png')),
};

/** Every drawing of the application by its name. */
export const SVGImageAssets = {
  BottomDrawer,
  DatePickerIcon: drawing(() => require('../../assets/images/DatePickerIcon.png')),
  NavBackIcon: isRTL
    ? drawing(() => require('../../assets/images/NavBackIconMirrored.png'))
    : drawing(() => require('../../assets/images/NavBackIcon.png')),
  OfflineIcon: drawing(() => require('../../assets/images/OfflineIcon.png')),
  HamburgerIcon: drawing(() => require('../../assets/images/HamburgerIcon.png')),
  TimePickerIcon: drawing(() => require('../../assets/images/TimePickerIcon.png')),
  NavCloseIcon: drawing(() => require('../../assets/images/NavCloseIcon.png')),
  CheckInDatePickerIcon: drawing(() => require('../../assets/images/CheckInDatePickerIcon.png')),
  CheckInPinIcon: drawing(() => require('../../assets/images/CheckInPinIcon.png')),
  PlacePin: drawing(() => require('../../assets/images/PlacePin.png')),
  CheckedInPin: drawing(() => require('../../assets/images/CheckedInPin.png')),
  CurrentLocationIcon: drawing(() => require('../../assets/images/CurrentLocationIcon.png')),
  CancelSearchIcon: drawing(() => require('../../assets/images/CancelSearchIcon.png')),
  SearchIcon: drawing(() => require('../../assets/images/SearchIcon.png')),
  SentrelAddressIcon: drawing(() => require('../../assets/images/SentrelAddressIcon.png')),
  SentrelPinIcon: drawing(() => require('../../assets/images/SentrelPinIcon.png')),
  SentrelSuccessImage: drawing(() => require('../../assets/images/SentrelSuccessImage.png')),
  EmptyIncidentHistory: drawing(() => require('../../assets/images/EmptyIncidentHistory.png')),
  SentrelHistoryIcon: drawing(() => require('../../assets/images/SentrelHistoryIcon.png')),
  CameraIcon: drawing(() => require('../../assets/images/CameraIcon.png')),
  CameraIconBlue: drawing(() => require('../../assets/images/CameraIconBlue.png')),
  Chevron: isRTL
    ? drawing(() => require('../../assets/images/ChevronMirrored.png'))
    : drawing(() => require('../../assets/images/Chevron.png')),
  FilterIcon: drawing(() => require('../../assets/images/FilterIcon.png')),
  FilterAppliedIcon: drawing(() => require('../../assets/images/FilterAppliedIcon.png')),
  FilterSquare: drawing(() => require('../../assets/images/FilterSquare.png')),
  FilterSquareBlue: drawing(() => require('../../assets/images/FilterSquareBlue.png')),
  DashSettingsIcon: drawing(() => require('../../assets/images/DashSettingsIcon.png')),
  NewAlertIcon: drawing(() => require('../../assets/images/NewAlertIcon.png')),
  MapPinIcon: drawing(() => require('../../assets/images/MapPinIcon.png')),
  MapCardIcon: drawing(() => require('../../assets/images/MapCardIcon.png')),
  AlertCardNoAlertLeft: drawing(() => require('../../assets/images/AlertCardNoAlertLeft.png')),
  AlertCardNoAlertRight: drawing(() => require('../../assets/images/AlertCardNoAlertRight.png')),
  AlertCardNoAlertCenter: drawing(() => require('../../assets/images/AlertCardNoAlertCenter.png')),
  HomeIcon: drawing(() => require('../../assets/images/HomeIcon.png')),
  InboxIcon: drawing(() => require('../../assets/images/InboxIcon.png')),
  InboxIconDisabled: drawing(() => require('../../assets/images/InboxIconDisabled.png')),
  HalvernCardIcon: drawing(() => require('../../assets/images/HalvernCardIcon.png')),
  EmptyAlertIcon: drawing(() => require('../../assets/images/EmptyAlertIcon.png')),
  DropdownArrow: drawing(() => require('../../assets/images/DropdownArrow.png')),
  /** The application's own logo, in every brand. */
  HalvernLoginLogo: ofBrand({
    halvern: drawing(() => require('../../assets/images/HalvernLoginLogo.png')),
    ardenix: drawing(() => require('../../assets/images/ArdenixLoginLogo.png')),
    farovia: drawing(() => require('../../assets/images/FaroviaLoginLogo.png')),
  }),
  QarnLoginLogo: drawing(() => require('../../assets/images/QarnLoginLogo.png')),
  EmptyTravel: drawing(() => require('../../assets/images/EmptyTravel.png')),
  SmallEditIcon: drawing(() => require('../../assets/images/SmallEditIcon.png')),
  NavBackIconWhite: isRTL
    ? drawing(() => require('../../assets/images/NavBackIconWhiteMirrored.png'))
    : drawing(() => require('../../assets/images/NavBackIconWhite.png')),
  Offline_page_icon: drawing(() => require('../../assets/images/Offline_page_icon.png')),
  PhoneIcon: drawing(() => require('../../assets/images/PhoneIcon.png')),
  SOSCard_LeftCircle: drawing(() => require('../../assets/images/SOSCard_LeftCircle.png')),
  SOSCard_RightCircle: drawing(() => require('../../assets/images/SOSCard_RightCircle.png')),
  Slider: drawing(() => require('../../assets/images/Slider.png')),
  SettingsImage: drawing(() => require('../../assets/images/SettingsImage.png')),
  EditProfileImage: drawing(() => require('../../assets/images/EditProfileImage.png')),
  OnboardingNotification: drawing(() => require('../../assets/images/OnboardingNotification.png')),
  OnboardingLocation: drawing(() => require('../../assets/images/OnboardingLocation.png')),
  DropdownArrowWhite: drawing(() => require('../../assets/images/DropdownArrowWhite.png')),
  Attachment: drawing(() => require('../../assets/images/Attachment.png')),
  ChevronBlue: drawing(() => require('../../assets/images/ChevronBlue.png')),
  MapboxLocateMeIcon: drawing(() => require('../../assets/images/MapboxLocateMeIcon.png')),
  ErrorIcon: drawing(() => require('../../assets/images/ErrorIcon.png')),
  NoResultsFound: drawing(() => require('../../assets/images/NoResultsFound.png')),
  LoadFailed: drawing(() => require('../../assets/images/LoadFailed.png')),
  SubscriptionImage: drawing(() => require('../../assets/images/SubscriptionImage.png')),
  UserSuccessImage: drawing(() => require('../../assets/images/UserSuccessImage.png')),
  EventFeedDefault,
  EmptyEventList: drawing(() => require('../../assets/images/EmptyEventList.png')),
  EventFeedDashboard: drawing(() => require('../../assets/images/EventFeedDashboard.png')),
  EventFeedTurnOnLocation: drawing(() => require('../../assets/images/EventFeedTurnOnLocation.png')),
  Alarm: drawing(() => require('../../assets/images/Alarm.png')),
  SOSTimerEdit: drawing(() => require('../../assets/images/SOSTimerEdit.png')),
  SearchLocationIcon: drawing(() => require('../../assets/images/SearchLocationIcon.png')),
  RecentEventCardTitleIcon: drawing(() => require('../../assets/images/RecentEventCardTitleIcon.png')),
  World: drawing(() => require('../../assets/images/World.png')),
  LodgingDetails: drawing(() => require('../../assets/images/LodgingDetails.png')),
  Calendar: drawing(() => require('../../assets/images/Calendar.png')),
  CalendarWhite: drawing(() => require('../../assets/images/CalendarWhite.png')),
  Bookmarked: drawing(() => require('../../assets/images/Bookmarked.png')),
  NotBookmarked: drawing(() => require('../../assets/images/NotBookmarked.png')),
  FlightDetails: drawing(() => require('../../assets/images/FlightDetails.png')),
  CovidVirusIcon: drawing(() => require('../../assets/images/CovidVirusIcon.png')),
  TrendDownIcon: drawing(() => require('../../assets/images/TrendDownIcon.png')),
  TrendUpIcon: drawing(() => require('../../assets/images/TrendUpIcon.png')),
  CopyIcon: drawing(() => require('../../assets/images/CopyIcon.png')),
  TrendUpWhiteIcon: drawing(() => require('../../assets/images/TrendUpWhiteIcon.png')),
  TrendDownWhiteIcon: drawing(() => require('../../assets/images/TrendDownWhiteIcon.png')),
  LocaitonSharingPin: drawing(() => require('../../assets/images/LocaitonSharingPin.png')),
  CloseIcon: drawing(() => require('../../assets/images/CloseIcon.png')),
  EditIcon: drawing(() => require('../../assets/images/EditIcon.png')),
  PhoneCallIcon: drawing(() => require('../../assets/images/PhoneCallIcon.png')),
  MenuDots: drawing(() => require('../../assets/images/MenuDots.png')),
  UpArrow: drawing(() => require('../../assets/images/UpArrow.png')),
  Airplane: drawing(() => require('../../assets/images/Airplane.png')),
  Apartment: drawing(() => require('../../assets/images/Apartment.png')),
  Train: drawing(() => require('../../assets/images/Train.png')),
  MenuDotsBlue: drawing(() => require('../../assets/images/MenuDotsBlue.png')),
  GreenTick: drawing(() => require('../../assets/images/GreenTick.png')),
  RedError: drawing(() => require('../../assets/images/RedError.png')),
  BlueCircle: drawing(() => require('../../assets/images/BlueCircle.png')),
  Car: drawing(() => require('../../assets/images/Car.png')),
  ExternalLink: drawing(() => require('../../assets/images/ExternalLink.png')),
};

/** The glyphs of search fields and headers, and the disclosure arrow of menu inputs. */
export const AssetConstants = {
  SearchIcon: drawing(() => require('../../assets/images/SearchGlyph.png')),
  CrossIcon: drawing(() => require('../../assets/images/CrossGlyph.png')),
  inputMenuDisclosure: drawing(() => require('../../assets/images/Input_Menu_Disclosure.png')),
} as const;
