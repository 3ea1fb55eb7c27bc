import { Colors } from '../../components/styles/Colors';
import { face } from '../../components/text/FontFamily';
import { deviceLocale } from '../../platform/deviceLocale';

const { isRTL } = deviceLocale;

/** The look of the emergency card's swipe slider. */
export const SliderProperties = {
  thumbIconBackgroundColor: Colors.fireButtonColor,
  thumbIconBorderColor: Colors.fireButtonColor,
  titleColor: 'white',
  titleFontSizeNormal: isRTL ? 22 : 24,
  titleFontSizeReduced: isRTL ? 15 : 20,
  ...face.bold,
  height: 50,
  borderColor: Colors.blackHeaderLabel,
  railBackgroundColor: Colors.blackHeaderLabel,
  railBorderColor: Colors.blackHeaderLabel,
  backgroundColor: '#8a8687',
  swipeSuccessThreshold: 70,
  resetAfterSuccessAnimDuration: 0,
  resetAfterSuccessAnimDelay: 0,
} as const;
