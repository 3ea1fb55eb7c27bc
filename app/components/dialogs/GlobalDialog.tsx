import { shallowEqual } from 'react-redux';

import { isBeginningSOS } from '../../core/navigation/isCallingForHelp';
import { screenNames } from '../../core/navigation/screenNames';
import { useCurrentRouteName } from '../../core/navigation/screenTracking';
import { useAppSelector } from '../../core/store/useAppSelector';
import { DismissibleAlertDialog } from './AlertDialog';
import { rankOf } from './modalReducer';
import type { DialogButton } from './UIModalConfig';

const none: DialogButton[] = [];

/** What must be read now, from wherever it was raised: one dialog at a time, the weightiest first. */
export const GlobalDialog = () => {
  const { shouldUIModalBeShown, uiModalConfig } = useAppSelector((state) => state.modalReducer);
  const { id, weight, listButtons = none } = uiModalConfig;
  const offered = useAppSelector(
    (state) => listButtons.filter(({ isOffered }) => isOffered?.(state) ?? true),
    shallowEqual,
  );
  // On the way to help, the person looks there for the numbers of their country.
  const isHeldUp = useCurrentRouteName() === screenNames.SOSCountryCode && weight === 'update';
  // What comes by itself takes nobody's finger from the slider, and waits below the SOS that opens.
  const isLight = weight !== undefined && rankOf({ weight }) > rankOf({ weight: 'sos' });
  const isBelowSOS = useAppSelector(isBeginningSOS) && isLight;
  if (!shouldUIModalBeShown || isHeldUp || isBelowSOS) return null;
  return <DismissibleAlertDialog key={id} {...uiModalConfig} listButtons={offered} />;
};
