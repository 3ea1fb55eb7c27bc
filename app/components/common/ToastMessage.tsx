import { Text, View } from 'react-native';

import { SVGImageAssets } from '../styles/SVGImageAssets';
import { toastMessageStyle } from './toastMessageStyle';
import type { Toast } from './toasts';

const looks = {
  success: {
    container: toastMessageStyle.successToastContainerColor,
    strip: toastMessageStyle.successTickBackgroundColor,
    picture: toastMessageStyle.rightCheckStyle,
    text: toastMessageStyle.successTextStyle,
  },
  error: {
    container: toastMessageStyle.errorContainer,
    strip: toastMessageStyle.errorSVGContainer,
    picture: toastMessageStyle.errorStyle,
    text: toastMessageStyle.errorTextStyle,
  },
};

export const ToastMessage = ({ type, text1 }: Pick<Toast, 'type' | 'text1'>) => {
  const look = looks[type];
  const Picture = type === 'success' ? SVGImageAssets.GreenTick : SVGImageAssets.RedError;
  return (
    <View role="alert" aria-live="polite" style={look.container}>
      <View style={look.strip}>
        <Picture style={look.picture} />
      </View>
      <Text numberOfLines={2} style={look.text}>
        {text1}
      </Text>
    </View>
  );
};
