import { Colors } from '../../components/styles/Colors';
import { deviceLocale } from '../../platform/device/deviceLocale';

const { isRTL } = deviceLocale;

/** The look of the emergency card's swipe slider, and how far it has to be moved, in percent. */
export const SliderProperties = {
  thumbIconBackgroundColor: Colors.fireButtonColor,
  titleFontSizeNormal: isRTL ? 22 : 24,
  titleFontSizeReduced: isRTL ? 15 : 20,
  height: 50,
  railBackgroundColor: Colors.blackHeaderLabel,
  swipeSuccessThreshold: 70,
} as const;
