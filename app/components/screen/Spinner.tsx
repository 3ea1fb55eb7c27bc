import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';

/** Something is under way, and a screen reader says so. In a button it is hidden: the button itself is busy. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator aria-label={localeStrings.loadingText} {...props} />
);
