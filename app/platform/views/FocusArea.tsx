import { useEffect } from 'react';
import { AccessibilityInfo, View } from 'react-native';

import type { FocusArea as PlatformFocusArea } from './FocusArea.types';

/** The system moves the focus by itself when what had it is shut off. */
export const FocusArea: PlatformFocusArea = ({ isClosed = false, isDialog, label, onEscape, ...view }) => {
  const announced = isDialog && !isClosed ? label : undefined;
  useEffect(() => {
    if (announced) AccessibilityInfo.announceForAccessibility(announced);
  }, [announced]);
  return (
    <View
      {...view}
      // Else the phone makes a view for it only when it closes, and moves everything in it there: a map starts anew.
      collapsable={false}
      aria-hidden={isClosed}
      accessibilityViewIsModal={isDialog && !isClosed}
      onAccessibilityEscape={onEscape}
    />
  );
};
